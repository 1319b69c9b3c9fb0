import { keyValueStorage } from '@/platform/keyValueStorage';
import { isOfPage, lastingAddress } from '@/platform/pageFiles';
import { createId } from '@/utils/ids';
import { leaveTrace, quietly } from '@/utils/quietly';

import { readTwice } from './readTwice';

/**
 * Photos travel through the state as base64 texts. Above this length a text is filed by itself, and so is a file that only
 * the page of a browser knows.
 */
export const largeLength = 8192;
const prefix = 'text:';
const reference = '$text';

/** Ids of the texts that are filed, by text. */
const filed = new Map<string, string>();

/** Ids of the texts that a record refers to. */
export type Texts = ReadonlySet<string>;

/**
 * The value as JSON, with a reference in the place of each large text, which is written once and only once.
 * So a keystroke in a form with sixty photos writes kilobytes. There is no JSON of `undefined`.
 */
export async function pack(value: unknown): Promise<{ json: string | undefined; texts: Texts }> {
  const texts = new Set<string>();
  const fresh: [id: string, text: string][] = [];
  const json = JSON.stringify(value, (_, member: unknown) => {
    if (typeof member !== 'string' || (member.length < largeLength && !isOfPage(member))) return member;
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
    for (const [id, text] of fresh)
      await keyValueStorage.setItem(prefix + id, isOfPage(text) ? await lastingAddress(text) : text);
  } catch (error) {
    for (const [id, text] of fresh) {
      filed.delete(text);
      // Without the state that refers to them, these texts would only take up room that a full phone needs.
      await quietly(
        keyValueStorage.removeItem(prefix + id),
        'A text that is not needed could not be removed.',
      );
    }
    throw error;
  }
  return { json, texts };
}

/** The packed value. A text that can't be read is missing from it, and nothing else. */
export async function unpack(json: string): Promise<{ value: unknown; texts: Texts }> {
  const places: { holder: Record<string, unknown>; key: string; id: string }[] = [];
  const value: unknown = JSON.parse(json, function (this: Record<string, unknown>, key, member) {
    if (member && typeof member === 'object' && reference in member)
      places.push({ holder: this, key, id: member[reference] });
    return member;
  });
  await Promise.all(
    places.map(async ({ holder, key, id }) => {
      holder[key] = '';
      try {
        const text = await readTwice(keyValueStorage, prefix + id);
        if (text === null) return;
        filed.set(text, id);
        holder[key] = text;
      } catch (error) {
        leaveTrace('A stored text could not be read.', error);
      }
    }),
  );
  return { value, texts: new Set(places.map(place => place.id)) };
}

/** Begins the keys of records that couldn't be parsed. Their texts are kept, too. */
export const asidePrefix = 'aside:';

async function textsAside(keys: string[]): Promise<string[]> {
  const records = await Promise.all(
    keys.filter(key => key.startsWith(asidePrefix)).map(key => keyValueStorage.getItem(key)),
  );
  return records.flatMap(json => [...(json ?? '').matchAll(/"\$text":"([^"]+)"/g)].map(([, id]) => id));
}

/** Removes the texts that no record refers to any more. */
export async function removeUnusedTexts(used: Texts): Promise<void> {
  for (const [text, id] of filed) if (!used.has(id)) filed.delete(text);
  const keys = await keyValueStorage.getAllKeys();
  const kept = new Set([...used, ...(await textsAside(keys))]);
  const unused = keys.filter(key => key.startsWith(prefix) && !kept.has(key.slice(prefix.length)));
  await Promise.all(unused.map(key => keyValueStorage.removeItem(key)));
}
