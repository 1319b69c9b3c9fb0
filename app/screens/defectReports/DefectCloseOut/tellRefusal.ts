import { showAlert } from '@/platform/dialogs';
import { refusalText } from '@/services/api';

/** The back end's own words; ours where it gave no answer. */
export const tellRefusal = (refusal: unknown) =>
  showAlert('Error', refusalText(refusal) || 'This could not be saved. Please try again.');
