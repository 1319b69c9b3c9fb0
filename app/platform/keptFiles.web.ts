import { createStore, del, get, set } from 'idb-keyval';

import { createId } from '@/utils/ids';

const scheme = 'kept:';
const files = createStore('drovik-files', 'files');

const isKept = (uri: string) => uri.startsWith(scheme);

export const keptFiles = {
  async keep(uri: string): Promise<string> {
    if (isKept(uri)) return uri;
    const name = createId();
    await set(name, await keptFiles.read(uri), files);
    return scheme + name;
  },
  async read(uri: string): Promise<Blob> {
    if (!isKept(uri)) return (await fetch(uri)).blob();
    const file = await get<Blob>(uri.slice(scheme.length), files);
    if (!file) throw new Error('A kept file is gone.');
    return file;
  },
  /** A browser's own address of a file ends with the page, unless the file was filed before. */
  isThere: (uri: string): Promise<boolean> =>
    isKept(uri)
      ? get(uri.slice(scheme.length), files).then(Boolean)
      : fetch(uri).then(
          () => true,
          () => false,
        ),
  async remove(uri: string): Promise<void> {
    if (isKept(uri)) await del(uri.slice(scheme.length), files);
  },
};
