import { appLeft } from '@/platform/appWindow';
import { showAlert } from '@/platform/dialogs';
import { allowLocation, getCurrentLocation, type Position } from '@/platform/location';
import { whyNoPosition } from '@/platform/noPosition';
import type { OfflineRequest } from '@/records/offlineRequest';
import { isFormParts } from '@/utils/formParts';

/**
 * Where a report is made. If that can't be found out, the user is told why, and the report goes on without. Once the phone
 * is put away, it waits neither for the position nor for the user.
 */
export async function findPosition(): Promise<Position | undefined> {
  // Asked before `appLeft`, since the question makes Android put the app aside.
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

/** Adds the position to a report's body: in a form, before everything else. */
export function withPosition(data: OfflineRequest['data'], { lat, lng }: Position): OfflineRequest['data'] {
  if (!isFormParts(data)) return { ...data, lat, long: lng };
  // No lorry stands on the equator: there, 0 is no position.
  return lat ? [['lat', String(lat)], ['long', String(lng)], ...data] : data;
}
