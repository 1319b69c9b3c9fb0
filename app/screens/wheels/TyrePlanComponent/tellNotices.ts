import { showAlert } from '@/platform/dialogs';
import { openPopup } from '@/platform/toasts';

import type { Notice } from './tyreRules';

/** Says all of it without waiting for the driver. False when something has to be mended first. */
export function tellNotices(notices: Notice[]): boolean {
  for (const { text, kind } of notices)
    if (kind === 'popup') openPopup({ description: text });
    else showAlert('Alert', text);
  return notices.every(({ kind }) => kind !== 'stops');
}
