type Storage = { getItem(key: string): Promise<string | null> };

const pauseMs = 300;

/**
 * Phones fail a read now and then, the keystore above all; what seems lost is often there a moment later. What stays lost
 * is written over: signed-in accounts, and reports that wait.
 */
export const readTwice = (storage: Storage, key: string): Promise<string | null> =>
  storage.getItem(key).catch(async () => {
    await new Promise(goOn => setTimeout(goOn, pauseMs));
    return storage.getItem(key);
  });
