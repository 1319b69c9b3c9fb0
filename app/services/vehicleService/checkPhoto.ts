import { toFormData } from '@/platform/formData';
import type { FormParts } from '@/utils/formParts';

/** Nobody is held up for longer by a photo that doesn't get through. */
const timeoutMs = 30000;

/** Has a photo read by one of the recognisers, which know no accounts. Rejects with a text. */
export async function checkPhoto<Answer>(
  address: string,
  photo: FormParts,
  headers?: Record<string, string>,
): Promise<Answer> {
  const body = await toFormData(photo).catch((error: Error) => {
    throw `Error in request setup: ${error.message}`;
  });
  const timer = new AbortController();
  const timeout = setTimeout(() => timer.abort(), timeoutMs);
  const response = await fetch(address, { method: 'POST', headers, body, signal: timer.signal })
    .catch(() => {
      throw 'No response received from server.';
    })
    .finally(() => clearTimeout(timeout));
  if (!response.ok) throw `Server error: ${response.status} ${response.statusText}`;
  return response.json();
}
