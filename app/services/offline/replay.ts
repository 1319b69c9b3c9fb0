import { ApiMethods } from '@/constants/appConstants';
import type { OfflineRequest } from '@/records/offlineRequest';
import { isConnected, ownReports } from '@/store/selectors';
import { changeOfflineRequest } from '@/store/slices/appSlice';
import { store, type RootState } from '@/store/store';

import { post, type Answer } from './post';
import { discard, inFlight } from './queue';
import { retrySoon } from './retrySchedule';
import { rememberArrival } from './twins';

/** Does what the answer to a post asks for, once no form holds the report. A refused one stays: its driver has to know. */
export async function settle(record: OfflineRequest, answer: Answer): Promise<void> {
  if (answer.meaning === 'accepted') {
    rememberArrival(record);
    await discard(record);
  } else if (answer.meaning === 'refused')
    store.dispatch(changeOfflineRequest({ id: record.id, refused: answer.message }));
  else tryAgainLater();
}

const isWaiting = (record: OfflineRequest) => record.refused === undefined;

const tryAgainLater = () =>
  retrySoon(
    () => void replayQueue(),
    () => ownReports(store.getState()).some(isWaiting),
  );

let running: Promise<void> | undefined;
let isCalled = false;
let isConnectionNew = false;

/**
 * Sends the reports that wait for the active account, one after the other and the oldest first: several at a time would
 * share a weak uplink until all of them time out. To be called whenever a report may get through now; a call during a
 * replay makes it start over at its end. Refused reports are tried again with a new connection only.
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
