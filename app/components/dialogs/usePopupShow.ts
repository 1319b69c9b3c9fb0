import { openPopup } from '@/platform/toasts';

/** `openPopup` as a hook. */
export const usePopupShow = () => ({ openPopup });
