import { ApiMethods } from '@/constants/appConstants';
import { sameId } from '@/records/common';
import type { OfflineRequest } from '@/records/offlineRequest';
import { activeUserId, isConnected, ownReports } from '@/store/selectors';
import {
  changeOfflineRequest,
  moveOfflineRequestBack,
  removeOfflineRequestById,
} from '@/store/slices/appSlice';
import { persistor, store, type RootState } from '@/store/store';

import { checkAppNetwork } from '../checkNetwork/checkAppNetwork';
import { removePhotos } from './photos';
import { post, type Answer } from './post';
import { retrySoon } from './retrySchedule';

/** Reports whose post is under way, or that aren't ready for it yet. No other post touches them. */
export const inFlight = new Set<OfflineRequest['id']>();

/** The photos go when the report is gone for good: a restart in between would send it again, without them. */
export async function discard(record: OfflineRequest): Promise<void> {
  store.dispatch(removeOfflineRequestById(record.id));
  const unwritten = await persistor.flush();
  await removePhotos(record.data);
  // Without them a full phone has room again.
  if (unwritten.includes('app')) await persistor.flush();
}

/** What an answer means for a report that no form holds any more. A refused one stays: its driver has to know. */
export async function settle(record: OfflineRequest, answer: Answer): Promise<void> {
  if (answer.meaning === 'accepted') await discard(record);
  else if (answer.meaning === 'refused')
    store.dispatch(changeOfflineRequest({ id: record.id, refused: answer.message }));
  else {
    // One that can never pass must not hold up the others. Without a connection, or once its account was signed out,
    // none passes, and they keep their order: an older odometer reading after a newer one would be refused.
    const isStillActive = sameId(record.userId, activeUserId(store.getState()));
    if (isStillActive && (await checkAppNetwork())) store.dispatch(moveOfflineRequestBack(record.id));
    tryAgainLater();
  }
}

const isWaiting = (record: OfflineRequest) => record.refused === undefined;

export const tryAgainLater = () =>
  retrySoon(
    () => void replayQueue(),
    () => ownReports(store.getState()).some(isWaiting),
  );

let running: Promise<void> | undefined;
let isCalled = false;
let isConnectionNew = false;

/**
 * Sends what waits for the active account, one after the other and the oldest first: several at a time share a weak
 * uplink, and all of them time out. Call it whenever there is reason to believe that something gets through now.
 * Called while it runs, it looks again at its end. What was refused is asked about again with a new connection only.
 */
export function replayQueue({ hasNewConnection = false } = {}): Promise<void> {
  isCalled = true;
  isConnectionNew ||= hasNewConnection;
  running ??= run();
  return running;
}

async function run(): Promise<void> {
  try {
    while (isCalled) {
      const asksAgain = isConnectionNew;
      isCalled = isConnectionNew = false;
      await sendInTurn(asksAgain);
    }
  } finally {
    running = undefined;
  }
}

async function sendInTurn(asksAgain: boolean): Promise<void> {
  const tried = new Set<OfflineRequest['id']>();
  const nextOf = (state: RootState) =>
    ownReports(state).find(
      record =>
        record.method === ApiMethods.post &&
        !tried.has(record.id) &&
        !inFlight.has(record.id) &&
        (asksAgain || isWaiting(record)),
    );
  for (;;) {
    const state = store.getState();
    const record = isConnected(state) ? nextOf(state) : undefined;
    if (!record) return;
    tried.add(record.id);
    inFlight.add(record.id);
    try {
      const answer = await post(record);
      await settle(record, answer);
      if (answer.meaning === 'none') return;
    } finally {
      inFlight.delete(record.id);
    }
  }
}
