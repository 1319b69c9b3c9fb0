import { keyValueStorage } from '@/platform/keyValueStorage';
import { createId } from '@/utils/ids';

/** Photos travel through the state as base64 texts. Above this length a text is filed by itself. */
const largeLength = 8192;
const prefix = 'text:';
const reference = '$text';

/** Ids of the texts that are filed, by text. */
const filed = new Map<string, string>();

export type Packed = { json: string; texts: Set<string> };

/**
 * The value as JSON, with a reference in the place of each large text, which is written once and only once.
 * So a keystroke in a form with sixty photos writes kilobytes.
 */
export async function pack(value: unknown): Promise<Packed> {
  const texts = new Set<string>();
  const fresh: [id: string, text: string][] = [];
  const json = JSON.stringify(value, (_, member: unknown) => {
    if (typeof member !== 'string' || member.length < largeLength) return member;
    let id = filed.get(member);
    if (!id) {
      id = createId();
      filed.set(member, id);
      fresh.push([id, member]);
    }
    texts.add(id);
    return { [reference]: id };
  });
  try {
    for (const [id, text] of fresh) await keyValueStorage.setItem(prefix + id, text);
  } catch (error) {
    for (const [, text] of fresh) filed.delete(text);
    throw error;
  }
  return { json, texts };
}

export async function unpack(json: string): Promise<{ value: unknown; texts: Set<string> }> {
  const places: { holder: Record<string, unknown>; key: string; id: string }[] = [];
  const value: unknown = JSON.parse(json, function (this: Record<string, unknown>, key, member) {
    if (member && typeof member === 'object' && reference in member)
      places.push({ holder: this, key, id: member[reference] });
    return member;
  });
  await Promise.all(
    places.map(async ({ holder, key, id }) => {
      const text = await keyValueStorage.getItem(prefix + id);
      if (text !== null) filed.set(text, id);
      holder[key] = text ?? '';
    }),
  );
  return { value, texts: new Set(places.map(place => place.id)) };
}

/** Removes the texts that no slice refers to any more. */
export async function removeUnusedTexts(used: Set<string>): Promise<void> {
  for (const [text, id] of filed) if (!used.has(id)) filed.delete(text);
  const keys = await keyValueStorage.getAllKeys();
  const unused = keys.filter(key => key.startsWith(prefix) && !used.has(key.slice(prefix.length)));
  await Promise.all(unused.map(key => keyValueStorage.removeItem(key)));
}
