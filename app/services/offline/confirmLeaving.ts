import { showAlert } from '@/platform/dialogs';
import { sameId, type Id } from '@/records/common';
import { store } from '@/store/store';

import { inFlight, replayQueue } from './replay';

const longestTryMs = 10000;
const lookMs = 250;

const pause = (ms: number) => new Promise(resolve => setTimeout(resolve, ms));

/** Before an account leaves: tries to send its reports. Gives whether it may go when some are left. */
export async function confirmLeaving(userId: Id): Promise<boolean> {
  const left = () => store.getState().app.offlineRequests.filter(report => sameId(report.userId, userId));
  if (left().length === 0) return true;

  void replayQueue();
  const isSending = () => left().some(({ id }) => inFlight.has(id));
  for (let waited = 0; waited < longestTryMs && isSending(); waited += lookMs) await pause(lookMs);

  const count = left().length;
  if (count === 0) return true;
  const reports = count === 1 ? '1 report has' : `${count} reports have`;
  return new Promise(answer =>
    showAlert('Logout', `${reports} not been sent yet. Log out all the same?`, [
      { text: 'Cancel', style: 'cancel', onPress: () => answer(false) },
      { text: 'Logout', style: 'destructive', onPress: () => answer(true) },
    ]),
  );
}
