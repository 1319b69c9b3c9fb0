import { showAlert } from '@/platform/dialogs';
import { refusalText } from '@/services/api';

/** The back end's own words; ours where it gave no answer. `failed` names it to whoever has gone on meanwhile. */
export const tellRefusal = (failed: string, refusal: unknown) =>
  showAlert(failed, refusalText(refusal) || 'This could not be saved. Please try again.');
