import { openPopup } from '@/platform/toasts';

const popups = { openPopup };

/** Messages with a title that the user can close. */
export const usePopupShow = () => popups;
