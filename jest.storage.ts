/** A key-value storage as the phone's, in memory. */
export function memoryStorage() {
  const entries = new Map<string, string>();
  const storage = {
    entries,
    getItem: jest.fn(async (key: string) => entries.get(key) ?? null),
    setItem: jest.fn(async (key: string, value: string) => void entries.set(key, value)),
    setItems: jest.fn(async (items: [key: string, value: string][]) => {
      for (const item of items) await storage.setItem(...item);
    }),
    removeItem: jest.fn(async (key: string) => void entries.delete(key)),
    getAllKeys: jest.fn(async () => [...entries.keys()]),
  };
  return storage;
}
