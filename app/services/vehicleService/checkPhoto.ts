import { toFetchForm } from '@/platform/formData';
import type { FormParts } from '@/utils/formParts';
import { withinTime } from '@/utils/withinTime';

/** Nobody is held up for longer by a photo that doesn't get through. */
const timeoutMs = 30000;

/** Has a photo read by one of the recognisers, which know no accounts. Rejects with a text. */
export async function checkPhoto<Answer>(
  address: string,
  photo: FormParts,
  headers?: Record<string, string>,
): Promise<Answer> {
  const body = await toFetchForm(photo).catch((error: Error) => {
    throw `Error in request setup: ${error.message}`;
  });
  const send = (signal: AbortSignal) => fetch(address, { method: 'POST', headers, body, signal });
  const response = await withinTime(timeoutMs, send).catch(() => {
    throw 'No response received from server.';
  });
  if (!response.ok) throw `Server error: ${response.status} ${response.statusText}`;
  return response.json();
}
