type Storage = { getItem(key: string): Promise<string | null> };

const pauseMs = 300;

/**
 * Phones fail a read now and then, the keystore above all, and a moment later it works. What stays unread is soon written
 * over: signed-in accounts, or reports that wait.
 */
export const readTwice = (storage: Storage, key: string): Promise<string | null> =>
  storage.getItem(key).catch(async () => {
    await new Promise(goOn => setTimeout(goOn, pauseMs));
    return storage.getItem(key);
  });
