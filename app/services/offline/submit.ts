import type { AxiosRequestConfig, AxiosResponse } from 'axios';

import { ApiMethods } from '@/constants/appConstants';
import { isFormParts, type FormParts } from '@/utils/formParts';
import { keptFiles } from '@/platform/keptFiles';
import type { OfflineRequest } from '@/records/offlineRequest';
import { activeUserId } from '@/store/selectors';
import { addOfflineRequest, removeOfflineRequestById, setOfflineRequestRetry } from '@/store/slices/appSlice';
import { persistor, store } from '@/store/store';
import { createId } from '@/utils/ids';

import { apiInstance, type ApiEnvelope } from '../api/apiInstance';
import { answerOf, refusalText } from '../api/refusals';
import { checkAppNetwork } from '../checkNetwork/checkAppNetwork';
import { retrySoon } from './retrySchedule';
import { writeJson } from './writeJson';

export type Submission = Pick<OfflineRequest, 'data' | 'url' | 'formName' | 'headers'>;

/**
 * How a submission ends. `sent` and `queued` are both "submitted" to the user: what is queued is sent later.
 * After `refused` the form stays open with everything in it and shows the message.
 */
export type SubmitOutcome =
  | { outcome: 'sent'; answer: ApiEnvelope }
  | { outcome: 'queued' }
  | { outcome: 'refused'; message: string; answer: ApiEnvelope };

type PostOutcome = SubmitOutcome & { httpStatus?: number };

/** Records whose post is under way; none is posted a second time meanwhile. */
const inFlight = new Set<OfflineRequest['id']>();

/**
 * Carries every save that may happen without a connection. The record rests on the device, with its photos,
 * before anything is sent, so neither a crash nor a sign-out on the way can lose it.
 */
export async function submit(submission: Submission): Promise<SubmitOutcome> {
  const userId = activeUserId(store.getState());
  const record: OfflineRequest = {
    id: createId(),
    userId,
    method: ApiMethods.post,
    ...submission,
    data: await withFiles(submission.data, keptFiles.keep),
  };
  inFlight.add(record.id);
  try {
    store.dispatch(addOfflineRequest(record));
    const isKept = !(await persistor.flush()).includes('app');
    const sent = (await checkAppNetwork()) ? await post(record) : waitForNetwork(record);
    const result = sent.outcome === 'queued' && !isKept ? notKept : sent;
    if (result.outcome !== 'queued') await discard(record);
    return result;
  } finally {
    inFlight.delete(record.id);
  }
}

/** What only the running app holds isn't safe: the form keeps it. */
const noRoom = 'This phone has no room to keep the report until it is sent. Free some space and try again.';
const notKept: SubmitOutcome = { outcome: 'refused', message: noRoom, answer: { message: noRoom } };

/** Sends what waits for the active account: everything, or only what failed although the network was there. */
export function replayQueue({ onlyRetries = false } = {}): void {
  const state = store.getState();
  const userId = activeUserId(state);
  const isOwn = (record: OfflineRequest) => record.userId === userId;
  // The connection that the others waited for is back: they go out when their account is active again.
  if (!onlyRetries)
    state.app.offlineRequests
      .filter(record => !isOwn(record) && !record.retry)
      .forEach(({ id }) => store.dispatch(setOfflineRequestRetry({ id, retry: true })));
  state.app.offlineRequests
    .filter(record => isOwn(record) && record.method === ApiMethods.post)
    .filter(record => !inFlight.has(record.id) && (!onlyRetries || record.retry))
    .forEach(record => void resend(record));
}

/**
 * A record that the back end refuses stays: only the user may give it up. Asking again every few minutes
 * wouldn't change the answer, so it waits for the next connection.
 */
async function resend(record: OfflineRequest): Promise<void> {
  inFlight.add(record.id);
  try {
    const { outcome, httpStatus } = await post(record);
    if (outcome === 'sent' && httpStatus === 200) await discard(record);
    else if (outcome !== 'queued') store.dispatch(setOfflineRequestRetry({ id: record.id, retry: false }));
  } finally {
    inFlight.delete(record.id);
  }
}

/** Posts a record for the account that made it. */
async function post(record: OfflineRequest): Promise<PostOutcome> {
  const body = isFormParts(record.data) ? record.data : await writeJson(record.data);
  if (record.userId !== activeUserId(store.getState())) return tryAgain(record);
  try {
    const response: AxiosResponse<ApiEnvelope> | undefined = await apiInstance.post(record.url, body, {
      ...(record.headers as AxiosRequestConfig),
      // It is what it has to be.
      transformRequest: [],
    });
    const answer = response?.data;
    if (!answer || typeof answer !== 'object' || isSignedOut(answer)) return tryAgain(record);
    if (typeof answer.status === 'number' && answer.status !== 200) return refusal(answer);
    return { outcome: 'sent', answer, httpStatus: response.status };
  } catch (failure) {
    const response = answerOf(failure);
    if (!response || comesBack(response)) return tryAgain(record);
    return refusal(response.data);
  }
}

const refusal = (answer: ApiEnvelope): PostOutcome => ({
  outcome: 'refused',
  answer,
  message: refusalText(answer) || 'The report was not accepted. Please try again.',
});

const isSignedOut = (answer: ApiEnvelope) => answer.message === 'Unauthenticated.';

/** Answers that say nothing against the submission itself. */
const comesBack = ({ status, data }: AxiosResponse<ApiEnvelope>) =>
  [401, 408, 429].includes(status) || status >= 500 || isSignedOut(data);

/** The connection won't change to bring this record on its way, so it is tried again after a while. */
function tryAgain(record: OfflineRequest): PostOutcome {
  store.dispatch(setOfflineRequestRetry({ id: record.id, retry: true }));
  retrySoon(() => replayQueue({ onlyRetries: true }), hasRetries);
  return { outcome: 'queued' };
}

/** The next report of a connection replays the queue, unless the store never noticed that it was gone. */
const waitForNetwork = (record: OfflineRequest): PostOutcome =>
  store.getState().network.isConnected ? tryAgain(record) : { outcome: 'queued' };

/** Those of other accounts go out when their account is active again. */
function hasRetries(): boolean {
  const state = store.getState();
  return state.app.offlineRequests.some(record => record.retry && record.userId === activeUserId(state));
}

/** The files go when the record is gone for good: a restart in between would send it again, without its photos. */
async function discard(record: OfflineRequest): Promise<void> {
  store.dispatch(removeOfflineRequestById(record.id));
  await persistor.flush();
  await withFiles(record.data, async uri => {
    await keptFiles.remove(uri).catch(error => console.warn('A sent photo could not be removed.', error));
    return uri;
  });
}

/** The body with the address of each of its files replaced. */
async function withFiles(data: OfflineRequest['data'], replace: (uri: string) => Promise<string>) {
  if (!isFormParts(data)) return data;
  const parts: FormParts = [];
  for (const [name, value] of data)
    parts.push([name, typeof value === 'string' ? value : { ...value, uri: await replace(value.uri) }]);
  return parts;
}

/** A service's save that goes through the queue: resolves once the submission is safe, rejects with a refusing answer. */
export const queuedSave =
  <Data extends OfflineRequest['data']>(config: Omit<Submission, 'data'>) =>
  async (data: Data, formName = config.formName): Promise<true> => {
    const result = await submit({ ...config, data, formName });
    if (result.outcome === 'refused') throw result.answer;
    return true;
  };
