import { textAbout } from '@/hooks/useSave';
import { showAlert } from '@/platform/dialogs';
import { refusalText } from '@/services/api';

/**
 * Shows the back end's reason, or a text of our own if there was no answer. The title names the vehicle, since
 * the manager may be at another one by then.
 */
export const tellRefusal = (vehicle: string | undefined, failed: string, refusal: unknown) =>
  showAlert(
    textAbout(vehicle, failed, false),
    refusalText(refusal) || 'This could not be saved. Please try again.',
  );
