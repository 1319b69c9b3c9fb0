import { getDocumentAsync } from 'expo-document-picker';

import { safeFileName } from '@/utils/fileNames';
import type { UploadFile } from '@/utils/formParts';

/** The system's picker refuses a second call while it is open. */
let isPicking = false;

/**
 * Files of the MIME types given, of any type without. An empty list means that the user cancelled.
 * The picker copies each into the app's cache under a fresh name, so that two of one name don't meet.
 */
export async function pickDocuments(types = ['*/*'], multiple = false): Promise<UploadFile[]> {
  if (isPicking) return [];
  isPicking = true;
  try {
    const { assets } = await getDocumentAsync({ type: types, multiple });
    return (assets ?? []).map(({ uri, name, mimeType }) => ({
      uri,
      name: safeFileName(name),
      type: mimeType ?? 'application/octet-stream',
    }));
  } finally {
    isPicking = false;
  }
}
