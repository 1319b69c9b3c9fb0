import { toFetchForm } from '@/platform/formData';
import type { FormParts } from '@/utils/formParts';
import { withinTime } from '@/utils/withinTime';

/** A photo that doesn't get through holds nobody up for longer. */
const timeoutMs = 30000;

/** Sends a photo to a service that recognises what is on it. Rejects with a text. */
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
