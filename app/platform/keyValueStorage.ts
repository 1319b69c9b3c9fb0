import Storage from 'expo-sqlite/kv-store';

/** Lasting records of any size. Nothing secret belongs here, see `secureStorage`. */
export const keyValueStorage = {
  getItem: (key: string): Promise<string | null> => Storage.getItemAsync(key),
  setItem: (key: string, value: string): Promise<void> => Storage.setItemAsync(key, value),
  removeItem: async (key: string): Promise<void> => void (await Storage.removeItemAsync(key)),
  getAllKeys: (): Promise<string[]> => Storage.getAllKeysAsync(),
};
