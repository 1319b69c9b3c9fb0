import { showAlert } from '@/platform/dialogs';
import { isLocationOff } from '@/platform/location';

/** Says why nobody can clock in or out: the settings mend no weak signal. */
export async function tellNoPosition(): Promise<void> {
  if (await isLocationOff().catch(() => false))
    showAlert('Alert', 'Location permission is not granted. Please allow it from settings.');
  else showAlert('Error', 'Failed to get location. Please try again.');
}
