import { ApiMethods } from '@/constants/appConstants';
import type { OfflineRequest } from '@/records/offlineRequest';
import { activeUserId } from '@/store/selectors';
import { addOfflineRequest, changeOfflineRequest } from '@/store/slices/appSlice';
import { isReportKept, persistor, store } from '@/store/store';
import { createId } from '@/utils/ids';

import type { ApiEnvelope } from '../api/apiInstance';
import { checkAppNetwork } from '../checkNetwork/checkAppNetwork';
import { keepPhotos } from './photos';
import { findPosition, withPosition } from './position';
import { post, type Answer } from './post';
import { discard, inFlight, isOwn } from './queue';
import { settle } from './replay';
import { hasTwin } from './twins';

export type Submission = Pick<OfflineRequest, 'data' | 'url' | 'formName' | 'headers' | 'vehicle'> & {
  /** The report says where it was made, if that can be found out. */
  needsPosition?: boolean;
  /** Marks the form as submitted. That reaches the device in one write with the queued report. */
  whenQueued?: () => void;
  /** Gives a refused report back to its form. Answers false if the form is gone: then the queue keeps the report. */
  takeBack?: () => boolean;
};

/**
 * How a submission ends. `sent` and `queued` are both "submitted" to the user: what is queued is sent later.
 * After `refused` the form stays open with everything in it and shows the message.
 */
type SubmitOutcome =
  | { outcome: 'sent'; answer: ApiEnvelope }
  | { outcome: 'queued' }
  | { outcome: 'refused'; message: string; answer: ApiEnvelope };

const queued: SubmitOutcome = { outcome: 'queued' };

/** For a report that the device had no room for, and that didn't get through: the form keeps it. */
const noRoom = 'This phone has no room to keep the report until it is sent. Free some space and try again.';
const notKept: SubmitOutcome = { outcome: 'refused', message: noRoom, answer: { message: noRoom } };

/** How long the user waits for the answer, once the report is safe on the device. */
const longestWaitMs = 15000;

/**
 * Carries every save that may happen without a connection. What is sent, and who sends it, is settled when this is
 * called. The record rests on the device, with its photos, before anything else happens, so neither a crash nor
 * a sign-out on the way can lose it. The first `post` is made here; `replayQueue` makes the later ones.
 */
export async function submit(submission: Submission): Promise<SubmitOutcome> {
  const { needsPosition, whenQueued, takeBack = () => true, data, ...about } = submission;
  const made = { id: createId(), userId: activeUserId(store.getState()), madeAt: Date.now() };
  const photos = await keepPhotos(data);
  let record: OfflineRequest = { ...made, method: ApiMethods.post, ...about, data: photos.data };
  if (hasTwin(record)) record.hasTwin = true;

  inFlight.add(record.id);
  store.dispatch(addOfflineRequest(record));
  whenQueued?.();
  await persistor.flush();
  const isKept = isReportKept(record);
  const isSafe = isKept && photos.areKept;
  // A report without room on the device is back in its form until it has arrived: there it outlives a sign-out.
  const isBackInForm = !isKept && takeBack();

  const position = needsPosition && (await findPosition());
  if (position) {
    record = { ...record, data: withPosition(record.data, position) };
    store.dispatch(changeOfflineRequest(record));
  }

  const land = () => inFlight.delete(record.id);
  const posting = postFirst(record);
  const answer = await (isSafe ? Promise.race([posting, nothingAfter(longestWaitMs)]) : posting);
  if (!answer) {
    // The post goes on behind the user's back, and its answer counts as in a replay.
    void posting.then(late => settle(record, late)).finally(land);
    return queued;
  }

  // Once another account is active, the form is closed.
  const hasForm = () => isBackInForm || (isOwn(record) && takeBack());
  try {
    if (answer.meaning === 'accepted') {
      if (isBackInForm && isOwn(record)) whenQueued?.();
      await settle(record, answer);
      return { outcome: 'sent', answer: answer.answer };
    }
    if ((answer.meaning === 'none' && isSafe) || !hasForm()) {
      await settle(record, answer);
      return queued;
    }
    await discard(record);
    if (answer.meaning === 'none') return notKept;
    return { outcome: 'refused', message: answer.message, answer: answer.answer };
  } finally {
    land();
  }
}

const postFirst = async (record: OfflineRequest): Promise<Answer> =>
  (await checkAppNetwork()) ? post(record) : { meaning: 'none' };

const nothingAfter = (ms: number) =>
  new Promise<undefined>(resolve => setTimeout(() => resolve(undefined), ms));

/** A service's save that goes through the queue: resolves once the submission is safe, rejects with a refusing answer. */
export const queuedSave =
  <Data extends OfflineRequest['data']>(config: Omit<Submission, 'data'>) =>
  async (data: Data, about: Omit<Submission, 'data' | 'url'> = {}): Promise<true> => {
    const result = await submit({ ...config, ...about, data });
    if (result.outcome === 'refused') throw result.answer;
    return true;
  };
