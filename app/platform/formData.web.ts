import type { FormParts } from '@/utils/formParts';
import { keptFiles } from './keptFiles.web';

/** A browser wants the file itself: a record would go out as "[object Object]". */
export async function toFormData(parts: FormParts): Promise<FormData> {
  const form = new FormData();
  for (const [name, value] of parts) {
    if (typeof value === 'string') form.append(name, value);
    else form.append(name, new File([await keptFiles.read(value.uri)], value.name, { type: value.type }));
  }
  return form;
}

export const toFetchForm = toFormData;
