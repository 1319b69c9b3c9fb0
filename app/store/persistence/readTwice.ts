type Storage = { getItem(key: string): Promise<string | null> };

/** Phones fail a read now and then, the keystore above all; what seems lost is often there at the second try. */
export const readTwice = (storage: Storage, key: string): Promise<string | null> =>
  storage.getItem(key).catch(() => storage.getItem(key));
