import { showAlert } from '@/platform/dialogs';
import { getCurrentLocation, type Position } from '@/platform/location';
import type { OfflineRequest } from '@/records/offlineRequest';
import { isFormParts } from '@/utils/formParts';

/** Without a position the user is told why, and the report goes on. */
export const findPosition = (): Promise<Position | undefined> =>
  getCurrentLocation().catch(
    () =>
      new Promise<undefined>(goOn =>
        showAlert('Alert', 'Location permission is not granted. Please allow it from settings.', [
          { text: 'OK', onPress: () => goOn(undefined) },
        ]),
      ),
  );

/** The body with where it was made; a form has it first. */
export function withPosition(data: OfflineRequest['data'], { lat, lng }: Position): OfflineRequest['data'] {
  if (!isFormParts(data)) return { ...data, lat, long: lng };
  // No lorry stands on the equator: there, 0 is no position.
  return lat ? [['lat', String(lat)], ['long', String(lng)], ...data] : data;
}
