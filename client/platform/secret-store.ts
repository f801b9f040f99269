import { deleteItemAsync, getItemAsync, setItemAsync } from 'expo-secure-store';

/** The phone's protected storage. */
export const secretStore = {
  getItem: (key: string) => getItemAsync(key),
  setItem: (key: string, value: string) => setItemAsync(key, value),
  removeItem: (key: string) => deleteItemAsync(key),
};
