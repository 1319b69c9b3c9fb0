import type { FormParts } from '@/utils/formParts';
import { keptFiles } from './keptFiles';

/** The form that the platform sends. It writes the boundary itself. */
export async function toFormData(parts: FormParts): Promise<FormData> {
  const form = new FormData();
  for (const [name, value] of parts) {
    const part = typeof value === 'string' ? value : { ...value, uri: keptFiles.locate(value.uri) };
    form.append(name, part as unknown as string);
  }
  return form;
}
