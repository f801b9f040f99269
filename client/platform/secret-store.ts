import { AFTER_FIRST_UNLOCK, deleteItemAsync, getItemAsync, setItemAsync } from 'expo-secure-store';

/** The phone's protected storage. */
export const secretStore = {
  getItem: (key: string) => getItemAsync(key),
  // A call goes on while an iPhone is locked, and with it the renewal of the host's session.
  setItem: (key: string, value: string) => setItemAsync(key, value, { keychainAccessible: AFTER_FIRST_UNLOCK }),
  removeItem: (key: string) => deleteItemAsync(key),
};
