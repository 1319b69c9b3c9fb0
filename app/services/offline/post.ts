import type { AxiosRequestConfig, AxiosResponse } from 'axios';

import type { OfflineRequest } from '@/records/offlineRequest';
import { changeOfflineRequest, moveOfflineRequestBack } from '@/store/slices/appSlice';
import { persistor, store } from '@/store/store';
import { isFormParts } from '@/utils/formParts';
import { leaveTrace } from '@/utils/quietly';

import { apiInstance, type ApiEnvelope } from '../api/apiInstance';
import { answerOf, isRefusedBody, isSignedOut, refusalText } from '../api/refusals';
import { whileItMoves } from '../api/whileItMoves';
import { checkAppNetwork } from '../checkNetwork/checkAppNetwork';
import { canBeFound, hasArrived } from './hasArrived';
import { keepPhotos } from './photos';
import { isOwn, present } from './queue';
import { markTwins } from './twins';
import { writeJson } from './writeJson';

/** What became of a post. `none` says nothing against the report: it is sent again. */
export type Answer =
  | { meaning: 'accepted'; answer: ApiEnvelope }
  | { meaning: 'refused'; answer: ApiEnvelope; message: string }
  | { meaning: 'none' };

const none: Answer = { meaning: 'none' };

/** How long a post may stand still: the back end may take minutes over sixty photos, and hardly anybody waits. */
const mostStillMs = 320_000;

/** Tries once to send a report, with the token of the account that made it or not at all. */
export const post = (record: OfflineRequest): Promise<Answer> =>
  send(record).catch(error => {
    leaveTrace('A report could not be sent.', error);
    return none;
  });

async function send(queued: OfflineRequest): Promise<Answer> {
  const { id, sentAt, hasTwin } = queued;
  if (sentAt && !hasTwin && canBeFound(queued)) {
    const trace = await lookFor(queued);
    if (trace === 'found') return { meaning: 'accepted', answer: {} };
    if (trace === 'unknown') return none;
  }

  const { data } = await keepPhotos(queued.data);
  const body = isFormParts(data) ? data : await writeJson(data);
  // Noted on the device first: the report may arrive although the app ends now. A full phone sends it without the note.
  store.dispatch(changeOfflineRequest({ id, data, sentAt: sentAt ?? Date.now(), isBeingFiled: true }));
  const record = present(queued);
  markTwins(record);
  await persistor.flush();
  if (!isOwn(record)) return none;

  let percentSent = 0;
  const request = whileItMoves(
    watch =>
      apiInstance.post<ApiEnvelope>(record.url, body, {
        ...(record.headers as AxiosRequestConfig),
        ...watch,
        // The body is ready as it is.
        transformRequest: [],
      }),
    { timeout: mostStillMs, onProgress: percent => (percentSent = percent) },
  );
  const response = await request.catch(answerOf);
  if (response || percentSent < 100) store.dispatch(changeOfflineRequest({ id, isBeingFiled: false }));
  const answer = meaningOf(response);
  if (answer.meaning === 'none' && sentAt) await letOthersPass(record);
  return answer;
}

/** How long the back end gets to file a report whose answer was lost. After that the driver may have put the phone away. */
const filingMs = 15_000;

/** `unknown`: the back end can't be asked now. */
type Trace = 'found' | 'missing' | 'unknown';

/** Looks for a report that was sent before, and once more where it may still be filed. The others wait behind it. */
async function lookFor(record: OfflineRequest): Promise<Trace> {
  const trace = await look(record);
  if (trace !== 'missing' || !record.isBeingFiled) return trace;
  await new Promise(resolve => setTimeout(resolve, filingMs));
  return look(record);
}

async function look(record: OfflineRequest, isRepeated = false): Promise<Trace> {
  if (!isOwn(record)) return 'unknown';
  try {
    const isFound = await hasArrived(record);
    // If a report that says the same was sent meanwhile, that may be the one.
    return isFound && !present(record).hasTwin ? 'found' : 'missing';
  } catch (failure) {
    if (!(await checkAppNetwork()) || !isOwn(record)) return 'unknown';
    const wasCutOff = failure === undefined;
    // Where the back end doesn't tell although it can be reached, twice is better than never.
    return wasCutOff && !isRepeated ? look(record, true) : 'missing';
  }
}

/**
 * Puts a report that fails again behind the others: one that never gets through must not hold them up. Without
 * a connection, or once its account was signed out, none gets through, and they keep their order: an older odometer
 * reading after a newer one would be refused.
 */
async function letOthersPass(record: OfflineRequest): Promise<void> {
  if (isOwn(record) && (await checkAppNetwork())) store.dispatch(moveOfflineRequestBack(record.id));
}

/** HTTP statuses that concern the moment, or the token, and not the report. */
const passing = [401, 408, 429];

function meaningOf(response: AxiosResponse<ApiEnvelope> | undefined): Answer {
  if (!response) return none;
  const { status, data } = response;
  if (passing.includes(status) || status >= 500 || isSignedOut(data)) return none;
  if (status >= 400 || isRefusedBody(data)) return refusal(response);
  return { meaning: 'accepted', answer: data };
}

function refusal(response: AxiosResponse<ApiEnvelope>): Answer {
  const message = refusalText(response) || 'The report was not accepted.';
  return { meaning: 'refused', message, answer: refusalText(response.data) ? response.data : { message } };
}
