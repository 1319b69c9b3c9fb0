import { keptFiles } from '@/platform/keptFiles';
import type { OfflineRequest } from '@/records/offlineRequest';
import { isFormParts, type FormParts } from '@/utils/formParts';

type Data = OfflineRequest['data'];

const addressesIn = (data: Data) =>
  isFormParts(data) ? data.flatMap(([, value]) => (typeof value === 'string' ? [] : value.uri)) : [];

/** The body with copies of its files in a lasting place; none where the phone has no room for them all. */
export async function copyPhotos(data: Data): Promise<Data | undefined> {
  if (!isFormParts(data)) return data;
  const parts: FormParts = [];
  try {
    for (const [name, value] of data)
      parts.push([
        name,
        typeof value === 'string' ? value : { ...value, uri: await keptFiles.keep(value.uri) },
      ]);
    return parts;
  } catch (error) {
    console.warn('A photo could not be copied.', error);
    await removePhotos(parts);
    return undefined;
  }
}

/** Removes the copies; originals stay. */
export async function removePhotos(data: Data): Promise<void> {
  for (const uri of addressesIn(data))
    await keptFiles.remove(uri).catch(error => console.warn('A photo could not be removed.', error));
}
