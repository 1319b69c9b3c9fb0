import { showAlert } from '@/platform/dialogs';
import { isLocationOff } from '@/platform/location';

/** Says why clocking in or out has failed. The settings are only named if they can help. */
export async function tellNoPosition(): Promise<void> {
  if (await isLocationOff().catch(() => false))
    showAlert('Alert', 'Location permission is not granted. Please allow it from settings.');
  else showAlert('Error', 'Failed to get location. Please try again.');
}
