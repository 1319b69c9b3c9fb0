import { File } from 'expo-file-system';

import type { FormParts, UploadFile } from '@/utils/formParts';
import { keptFiles } from './keptFiles';

async function toForm(parts: FormParts, toPart: (file: UploadFile) => object): Promise<FormData> {
  const form = new FormData();
  for (const [name, value] of parts)
    form.append(name, (typeof value === 'string' ? value : toPart(value)) as string);
  return form;
}

/** The form that the platform sends. It writes the boundary itself. */
export const toFormData = (parts: FormParts) =>
  toForm(parts, file => ({ ...file, uri: keptFiles.locate(file.uri) }));

/** A form for `fetch`, which on phones refuses the address of a file and wants its content. */
export const toFetchForm = (parts: FormParts) =>
  toForm(parts, ({ uri, name, type }) => ({
    name,
    type,
    bytes: () => new File(keptFiles.locate(uri)).bytes(),
  }));
