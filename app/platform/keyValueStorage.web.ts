import { createStore, del, get, keys, set, setMany } from 'idb-keyval';

/** IndexedDB: the browser's local storage ends at 5 MB. */
const records = createStore('drovik', 'records');

export const keyValueStorage = {
  getItem: async (key: string): Promise<string | null> => (await get<string>(key, records)) ?? null,
  setItem: (key: string, value: string): Promise<void> => set(key, value, records),
  /** Writes all entries or none. */
  setItems: (entries: [key: string, value: string][]): Promise<void> => setMany(entries, records),
  removeItem: (key: string): Promise<void> => del(key, records),
  getAllKeys: (): Promise<string[]> => keys<string>(records),
};
