import { keptFiles } from '@/platform/keptFiles';
import type { OfflineRequest } from '@/records/offlineRequest';
import { isFormParts, type FormParts } from '@/utils/formParts';
import { leaveTrace, quietly } from '@/utils/quietly';

type Data = OfflineRequest['data'];

const addressesIn = (data: Data) =>
  isFormParts(data) ? data.flatMap(([, value]) => (typeof value === 'string' ? [] : value.uri)) : [];

/** Phones clear up photos in their cache. An iPhone never ends a request whose file is missing, so the words go without. */
async function withoutLostFiles(parts: FormParts): Promise<FormParts> {
  const isThere = await Promise.all(
    parts.map(([, value]) => typeof value === 'string' || keptFiles.isThere(value.uri).catch(() => true)),
  );
  return parts.filter((_, i) => isThere[i]);
}

/**
 * The body with copies of its files in a lasting place. Where the phone has no room for them all it stays with the
 * originals, so that there is room for the words.
 */
export async function keepPhotos(data: Data): Promise<{ data: Data; areKept: boolean }> {
  if (!isFormParts(data)) return { data, areKept: true };
  const found = await withoutLostFiles(data);
  const copies: FormParts = [];
  try {
    for (const [name, value] of found)
      copies.push([
        name,
        typeof value === 'string' ? value : { ...value, uri: await keptFiles.keep(value.uri) },
      ]);
    return { data: copies, areKept: true };
  } catch (error) {
    leaveTrace('A photo could not be copied.', error);
    await removePhotos(copies);
    return { data: found, areKept: false };
  }
}

/** Removes the copies; originals stay. */
export async function removePhotos(data: Data): Promise<void> {
  for (const uri of addressesIn(data)) await quietly(keptFiles.remove(uri), 'A photo could not be removed.');
}
