import { openPopup } from '@/platform/toasts';

const popups = { openPopup };

/** Gives `openPopup`, which shows a message with a title. The user can close it. */
export const usePopupShow = () => popups;
