import { getDocumentAsync } from 'expo-document-picker';

import { safeFileName } from '@/utils/fileNames';

import type { UploadFile } from './formParts';

/**
 * Files of the MIME types given, of any type without. An empty list means that the user cancelled.
 * The picker copies each into the app's cache under a fresh name, so that two of one name don't meet.
 */
export async function pickDocuments(types = ['*/*'], multiple = false): Promise<UploadFile[]> {
  const { assets } = await getDocumentAsync({ type: types, multiple });
  return (assets ?? []).map(({ uri, name, mimeType }) => ({
    uri,
    name: safeFileName(name),
    type: mimeType ?? 'application/octet-stream',
  }));
}

export const pickDocument = async (types?: string[]): Promise<UploadFile | undefined> =>
  (await pickDocuments(types))[0];
