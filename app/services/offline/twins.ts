import type { OfflineRequest } from '@/records/offlineRequest';
import { changeOfflineRequest, setArrivedReports } from '@/store/slices/appSlice';
import { store } from '@/store/store';

import { clockMs, contentOf, linesOf, text } from './hasArrived';
import { present } from './queue';

/**
 * Two reports that say the same: "Lights: Broken" with a photo of the left lamp, then of the right one, or a trailer
 * without defects on two mornings. The one could be found at the back end where the other is looked for, and that would
 * be lost. So a twin isn't looked for, but posted in any case: rather twice than never.
 */
const marks = ['vehicle_id', 'trailer_no', 'form_id', 'odometer_reading', 'parent_id'];

function markOf(record: OfflineRequest): string | undefined {
  const lines = linesOf(record);
  if (lines === undefined) return undefined;
  const sent = contentOf(record);
  return [record.userId, record.url, ...marks.map(name => sent[name]), lines].map(text).join('\n');
}

/** For so long the search for a new report would find an earlier one: both clocks may be wrong. */
const searchedMs = 2 * clockMs;

const arrivedLately = () =>
  store.getState().app.arrivedReports.filter(({ at }) => Date.now() - at < searchedMs);

const twinsInQueue = (record: OfflineRequest) => {
  const mark = markOf(record);
  if (mark === undefined) return [];
  return store
    .getState()
    .app.offlineRequests.filter(other => other.id !== record.id && markOf(other) === mark);
};

/** Whether a new report is one: its twin waits still, or has arrived a moment ago. */
export const hasTwin = (record: OfflineRequest): boolean =>
  twinsInQueue(record).length > 0 || arrivedLately().some(({ mark }) => mark === markOf(record));

/** Before a report goes out: from now on it may be found in the place of those. */
export const markTwins = (record: OfflineRequest): void =>
  twinsInQueue(record).forEach(({ id }) => store.dispatch(changeOfflineRequest({ id, hasTwin: true })));

export function rememberArrival(record: OfflineRequest): void {
  const mark = markOf(present(record));
  if (mark !== undefined) store.dispatch(setArrivedReports([...arrivedLately(), { mark, at: Date.now() }]));
}
