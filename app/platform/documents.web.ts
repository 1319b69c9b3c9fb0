import { safeFileName } from '@/utils/fileNames';
import type { UploadFile } from '@/utils/formParts';

import { chooseFiles } from './chooseFiles.web';

/** The address of a picked file names no type, so its name is appended: what shows it goes by the extension. */
const addressOf = (file: File) =>
  `${URL.createObjectURL(file)}#${encodeURIComponent(safeFileName(file.name))}`;

/** Files of the MIME types given, of any type without. An empty list means that the user cancelled. */
export async function pickDocuments(types = ['*/*'], multiple = false): Promise<UploadFile[]> {
  const files = await chooseFiles({ accept: types.join(), multiple });
  return files.map(file => ({
    uri: addressOf(file),
    name: safeFileName(file.name),
    type: file.type || 'application/octet-stream',
  }));
}
