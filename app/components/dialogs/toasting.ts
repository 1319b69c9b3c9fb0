import { showToast } from '@/platform/toasts';

/** Short words at the top of the screen. */
export const toasting = { showToast };
