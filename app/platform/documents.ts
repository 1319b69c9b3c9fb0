import { getDocumentAsync } from 'expo-document-picker';
import { File } from 'expo-file-system';

import { safeFileName } from '@/utils/fileNames';
import { checkFileTypeFromUrl } from '@/utils/fileTypes';
import type { UploadFile } from '@/utils/formParts';

import { isHeic, rewritePicture } from './capturedMedia';
import { pickerIsGone } from './pickerIsGone';

/** A second call fails while the picker is open. */
let isPicking = false;

const endings: Record<string, string | undefined> = {
  'application/pdf': 'pdf',
  'image/jpeg': 'jpg',
  'image/png': 'png',
};

/** Gives a file the ending of its type if it has none: whoever is to read it opens it by its ending. */
async function toReadable(file: UploadFile): Promise<UploadFile> {
  if (isHeic(file.type)) return rewritePicture(file);
  const ending = endings[file.type];
  if (!ending || checkFileTypeFromUrl(file.uri).isValid) return file;
  const copy = new File(file.uri);
  copy.rename(`${copy.name}.${ending}`);
  return { ...file, uri: copy.uri, name: `${file.name}.${ending}` };
}

/**
 * Files of the MIME types given, of any type without. An empty list means that the user cancelled.
 * The picker copies each into the app's cache under a fresh name, so that two of one name don't meet.
 */
export async function pickDocuments(types = ['*/*'], multiple = false): Promise<UploadFile[]> {
  if (isPicking) return [];
  isPicking = true;
  try {
    const { assets } = await getDocumentAsync({ type: types, multiple }).finally(pickerIsGone);
    const files: UploadFile[] = [];
    // One after the other: rewriting several photos at once would fill a phone's memory.
    for (const { uri, name, mimeType } of assets ?? []) {
      const file = { uri, name: safeFileName(name), type: mimeType ?? 'application/octet-stream' };
      files.push(await toReadable(file).catch(() => file));
    }
    return files;
  } finally {
    isPicking = false;
  }
}
