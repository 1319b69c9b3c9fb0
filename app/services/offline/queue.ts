import { sameId } from '@/records/common';
import type { OfflineRequest } from '@/records/offlineRequest';
import { activeUserId } from '@/store/selectors';
import { removeOfflineRequestById } from '@/store/slices/appSlice';
import { persistor, store } from '@/store/store';

import { removePhotos } from './photos';

/** Reports whose post is under way, or that aren't ready for it yet. No other post touches them. */
export const inFlight = new Set<OfflineRequest['id']>();

/** Only the account that made a report may send it, or look for it. */
export const isOwn = (record: OfflineRequest) => sameId(record.userId, activeUserId(store.getState()));

/** The report as it stands in the queue: much may have happened to it since `record` was read. */
export const present = (record: OfflineRequest) =>
  store.getState().app.offlineRequests.find(({ id }) => id === record.id) ?? record;

/** The photos go when the report is gone for good: a restart in between would send it again, without them. */
export async function discard(record: OfflineRequest): Promise<void> {
  const { data } = present(record);
  store.dispatch(removeOfflineRequestById(record.id));
  const unwritten = await persistor.flush();
  await removePhotos(data);
  // Without them a full phone has room again.
  if (unwritten.includes('app')) await persistor.flush();
}
