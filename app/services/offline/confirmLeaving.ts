import { showAlert } from '@/platform/dialogs';
import { sameId, type Id } from '@/records/common';
import type { OfflineRequest } from '@/records/offlineRequest';
import { workToReopen } from '@/store/openCheck';
import { begunWork, type BegunWork } from '@/store/slices/unfinishedSlice';
import { store } from '@/store/store';

import { inFlight } from './queue';
import { replayQueue } from './replay';

const longestTryMs = 10000;
const lookMs = 250;

const pause = (ms: number) => new Promise(resolve => setTimeout(resolve, ms));

/** Tries to send what waits, for ten seconds at most. */
async function sendLast(areLeft: () => OfflineRequest[]): Promise<void> {
  void replayQueue();
  const isSending = () => areLeft().some(({ id }) => inFlight.has(id));
  for (let waited = 0; waited < longestTryMs && isSending(); waited += lookMs) await pause(lookMs);
}

/** Before an account leaves: sends its reports if it can, and asks whether it may go when something would be lost. */
export async function confirmLeaving(userId: Id): Promise<boolean> {
  const areLeft = () => store.getState().app.offlineRequests.filter(report => sameId(report.userId, userId));
  if (areLeft().length > 0) await sendLast(areLeft);

  const count = areLeft().length;
  const reports = count === 1 ? '1 report has' : `${count} reports have`;
  const work = store.getState().unfinished[userId];
  // No home shows that these were begun: they wait for the next visit to their forms.
  const isBegun = (kind: keyof BegunWork) => begunWork(work, kind) !== undefined;
  const isAccidentBegun = isBegun('workshopAccident') || isBegun('roadAccident');
  // These open with the home, but new terms or a missing signature come before that.
  const { check, defects, reading } = workToReopen(userId);
  const losses = [
    count > 0 && `${reports} not been sent yet.`,
    check && 'An unfinished check would be lost.',
    defects && 'An unfinished report of defects would be lost.',
    reading && 'An unfinished wheel reading would be lost.',
    isAccidentBegun && 'An unfinished accident report would be lost.',
    isBegun('identity') && 'Unsent photos of you and your cards would be lost.',
  ].filter(Boolean);
  if (losses.length === 0) return true;
  return new Promise(answer =>
    showAlert('Logout', `${losses.join(' ')} Log out all the same?`, [
      { text: 'Cancel', style: 'cancel', onPress: () => answer(false) },
      { text: 'Logout', style: 'destructive', onPress: () => answer(true) },
    ]),
  );
}
