import { appLeft } from '@/platform/appWindow';
import { showAlert } from '@/platform/dialogs';
import { allowLocation, getCurrentLocation, type Position } from '@/platform/location';
import { whyNoPosition } from '@/platform/noPosition';
import type { OfflineRequest } from '@/records/offlineRequest';
import { isFormParts } from '@/utils/formParts';

/** Without a position the user is told why, and the report goes on. It waits for neither once the phone is put away. */
export async function findPosition(): Promise<Position | undefined> {
  // First, since Android puts the app aside for the question.
  const isGranted = await allowLocation();
  const left = appLeft();
  const position =
    isGranted && (await Promise.race([getCurrentLocation().catch(() => false as const), left]));
  if (position !== false) return position;
  const why = await whyNoPosition();
  const told = new Promise<undefined>(goOn =>
    showAlert('Alert', why, [{ text: 'OK', onPress: () => goOn(undefined) }]),
  );
  return Promise.race([told, left]);
}

/** The body with where it was made; a form has it first. */
export function withPosition(data: OfflineRequest['data'], { lat, lng }: Position): OfflineRequest['data'] {
  if (!isFormParts(data)) return { ...data, lat, long: lng };
  // No lorry stands on the equator: there, 0 is no position.
  return lat ? [['lat', String(lat)], ['long', String(lng)], ...data] : data;
}
