import { showAlert } from '@/platform/dialogs';
import { refusalText } from '@/services/api';

/**
 * Shows the back end's reason, or a text of our own if there was no answer. `failed` says what it is about, since the
 * manager may be elsewhere by then.
 */
export const tellRefusal = (failed: string, refusal: unknown) =>
  showAlert(failed, refusalText(refusal) || 'This could not be saved. Please try again.');
