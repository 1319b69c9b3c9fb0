import { showAlert } from '@/platform/dialogs';
import { openPopup } from '@/platform/toasts';

/** A message about a reading. If it `stops`, the reading isn't stored. */
export type Notice = { text: string; kind: 'warns' | 'stops' | 'popup' };

type Rule = [applies: boolean, text: string, kind?: Notice['kind']];

/** The messages that apply, up to the first one that stops. */
export function noticesOf(rules: Rule[]): Notice[] {
  const notices = rules
    .filter(([applies]) => applies)
    .map(([, text, kind = 'warns']): Notice => ({ text, kind }));
  const end = notices.findIndex(({ kind }) => kind === 'stops');
  return end < 0 ? notices : notices.slice(0, end + 1);
}

/** Shows all messages at once. Gives false if something has to be mended first. */
export function tellNotices(notices: Notice[]): boolean {
  for (const { text, kind } of notices)
    if (kind === 'popup') openPopup({ description: text });
    else showAlert('Alert', text);
  return notices.every(({ kind }) => kind !== 'stops');
}
