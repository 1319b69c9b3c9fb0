import * as SecureStore from 'expo-secure-store';

/** A push message can start the app on a locked phone, so entries must be readable after the first unlock. */
const options = { keychainAccessible: SecureStore.AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY };

/** In letters. An entry holds about 2048 bytes: longer texts are spread over several. */
const entryLength = 600;

/** Keys may hold letters, digits, ".", "-" and "_" only; e-mail addresses hold more. */
const encodeKey = (key: string) =>
  key.replace(/[^A-Za-z0-9.-]/g, char => `_${char.charCodeAt(0).toString(16)}_`);

const entryKey = (key: string, index: number) =>
  index === 0 ? encodeKey(key) : `${encodeKey(key)}.${index}`;

/** Tokens and passwords, in the system's keychain or keystore. */
export const secureStorage = {
  async getItem(key: string): Promise<string | null> {
    const first = await SecureStore.getItemAsync(entryKey(key, 0), options);
    if (first === null) return null;
    const separator = first.indexOf(':');
    const count = Number(first.slice(0, separator));
    const rest = await Promise.all(
      Array.from({ length: count - 1 }, (_, i) => SecureStore.getItemAsync(entryKey(key, i + 1), options)),
    );
    return rest.includes(null) ? null : first.slice(separator + 1) + rest.join('');
  },

  async setItem(key: string, value: string): Promise<void> {
    const pieces = value.match(new RegExp(`[\\s\\S]{1,${entryLength}}`, 'g')) ?? [''];
    // The first entry holds the number of entries, so it is written last.
    for (let index = pieces.length - 1; index >= 0; index--) {
      const text = index === 0 ? `${pieces.length}:${pieces[0]}` : pieces[index];
      await SecureStore.setItemAsync(entryKey(key, index), text, options);
    }
  },

  async removeItem(key: string): Promise<void> {
    const count = Number((await SecureStore.getItemAsync(entryKey(key, 0), options))?.split(':')[0] ?? 0);
    for (let index = 0; index < count; index++)
      await SecureStore.deleteItemAsync(entryKey(key, index), options);
  },
};
