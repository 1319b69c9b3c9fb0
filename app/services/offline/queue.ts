import { sameId } from '@/records/common';
import type { OfflineRequest } from '@/records/offlineRequest';
import { activeUserId } from '@/store/selectors';
import { removeOfflineRequestById } from '@/store/slices/appSlice';
import { persistor, store } from '@/store/store';

import { removePhotos } from './photos';

/** Reports that are being posted, or got ready for their first post. Nothing else may post them meanwhile. */
export const inFlight = new Set<OfflineRequest['id']>();

/** Whether the account that made the report is the active one: no other may send it, or look for it at the back end. */
export const isOwn = (record: OfflineRequest) => sameId(record.userId, activeUserId(store.getState()));

/** The report as it stands in the queue now: it may have changed since `record` was read. */
export const present = (record: OfflineRequest) =>
  store.getState().app.offlineRequests.find(({ id }) => id === record.id) ?? record;

/**
 * Takes a report off the queue. Its photos are removed last: should the app end in between, the report would be sent again,
 * without them.
 */
export async function discard(record: OfflineRequest): Promise<void> {
  const { data } = present(record);
  store.dispatch(removeOfflineRequestById(record.id));
  const unwritten = await persistor.flush();
  await removePhotos(data);
  // Without the photos a full phone may have room for the write that failed.
  if (unwritten.includes('app')) await persistor.flush();
}
