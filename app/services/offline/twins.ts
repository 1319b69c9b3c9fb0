import type { OfflineRequest } from '@/records/offlineRequest';
import { changeOfflineRequest, setArrivedReports } from '@/store/slices/appSlice';
import { store } from '@/store/store';

import { clockMs, plainText } from '../api/lostAnswers';
import { contentOf, linesOf } from './hasArrived';
import { present } from './queue';

/**
 * Twins are two reports that say the same: "Lights: Broken" with a photo of the left lamp, then with one of the right, or
 * a trailer without defects on two mornings. Looking for one of them, `hasArrived` could find the other, and the first
 * would be lost. So a report with a twin isn't looked for, but posted in any case: rather twice than never.
 */
const marks = ['vehicle_id', 'trailer_no', 'registration_number', 'form_id', 'odometer_reading', 'parent_id'];

function markOf(record: OfflineRequest): string | undefined {
  const lines = linesOf(record);
  if (lines === undefined) return undefined;
  const sent = contentOf(record);
  return [record.userId, record.url, ...marks.map(name => sent[name]), lines].map(plainText).join('\n');
}

/**
 * For how long after its arrival a report could be taken for a new one: `hasArrived` allows for clocks that differ, and a
 * back end that writes the time in London would be an hour ahead in summer.
 */
const mistakenMs = 60 * 60_000 + 2 * clockMs;

const arrivedLately = () =>
  store.getState().app.arrivedReports.filter(({ at }) => Date.now() - at < mistakenMs);

const twinsInQueue = (record: OfflineRequest) => {
  const mark = markOf(record);
  if (mark === undefined) return [];
  return store
    .getState()
    .app.offlineRequests.filter(other => other.id !== record.id && markOf(other) === mark);
};

/** Whether a new report says the same as one that waits, or has just arrived. */
export const hasTwin = (record: OfflineRequest): boolean =>
  twinsInQueue(record).length > 0 || arrivedLately().some(({ mark }) => mark === markOf(record));

/** To be called before a report is sent: from then on it could be found in the place of its twins in the queue. */
export const markTwins = (record: OfflineRequest): void =>
  twinsInQueue(record).forEach(({ id }) => store.dispatch(changeOfflineRequest({ id, hasTwin: true })));

/** The next report that says the same is a twin. */
export function rememberArrival(record: OfflineRequest): void {
  const mark = markOf(present(record));
  if (mark !== undefined) store.dispatch(setArrivedReports([...arrivedLately(), { mark, at: Date.now() }]));
}
