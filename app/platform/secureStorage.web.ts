import { createStore, del, get, set } from 'idb-keyval';

/**
 * A browser has no keychain. Entries are encrypted with a key that scripts can use but not read out;
 * that keeps them out of plain storage, no more. The browser build is for trying the app.
 */
const vault = createStore('drovik-vault', 'entries');
const keyName = ' key';

type Entry = { iv: Uint8Array<ArrayBuffer>; text: ArrayBuffer };

let vaultKey: Promise<CryptoKey> | undefined;

function openVault(): Promise<CryptoKey> {
  vaultKey ??= (async () => {
    const held = await get<CryptoKey>(keyName, vault);
    if (held) return held;
    const made = await crypto.subtle.generateKey({ name: 'AES-GCM', length: 256 }, false, [
      'encrypt',
      'decrypt',
    ]);
    await set(keyName, made, vault);
    return made;
  })();
  return vaultKey;
}

export const secureStorage = {
  async getItem(key: string): Promise<string | null> {
    const entry = await get<Entry>(key, vault);
    if (!entry) return null;
    const text = await crypto.subtle.decrypt(
      { name: 'AES-GCM', iv: entry.iv },
      await openVault(),
      entry.text,
    );
    return new TextDecoder().decode(text);
  },
  async setItem(key: string, value: string): Promise<void> {
    const iv = crypto.getRandomValues(new Uint8Array(12));
    const text = await crypto.subtle.encrypt(
      { name: 'AES-GCM', iv },
      await openVault(),
      new TextEncoder().encode(value),
    );
    await set(key, { iv, text } satisfies Entry, vault);
  },
  removeItem: (key: string): Promise<void> => del(key, vault),
};
