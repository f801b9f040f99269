import AsyncStorage from '@react-native-async-storage/async-storage';

/** Plain texts that outlive a restart. Not for secrets. */
export const keyValueStore = AsyncStorage;
