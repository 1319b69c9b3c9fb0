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

/** What became of a post. No answer says nothing against the report: it is sent again. */
export type Answer =
  | { meaning: 'accepted'; answer: ApiEnvelope }
  | { meaning: 'refused'; answer: ApiEnvelope; message: string }
  | { meaning: 'none' };

const none: Answer = { meaning: 'none' };

/** Nobody waits for it, and the back end may take minutes over sixty photos. */
const mostStillMs = 320_000;

/** One try to send a report, with the token of the account that made it or not at all. */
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
  // On the device first: it may arrive although the app ends now. A full phone sends it all the same.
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
        // It is what it has to be.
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

/** How long the back end is given to file a report whose answer was lost. Soon the driver puts the phone away. */
const filingMs = 15_000;

type Trace = 'found' | 'missing' | 'unknown';

/** Looks for a report that has gone out before, twice where it may still be filed. The others wait behind it. */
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
    // A twin may have gone out meanwhile: then it is that one.
    return isFound && !present(record).hasTwin ? 'found' : 'missing';
  } catch (failure) {
    // It can be asked later. Where the back end doesn't tell although it can be reached, twice is better than never.
    if (!(await checkAppNetwork())) return 'unknown';
    const wasCutOff = failure === undefined;
    return wasCutOff && !isRepeated ? look(record, true) : 'missing';
  }
}

/**
 * One that can never pass must not hold up the others. Without a connection, or once its account was signed out, none
 * passes, and they keep their order: an older odometer reading after a newer one would be refused.
 */
async function letOthersPass(record: OfflineRequest): Promise<void> {
  if (isOwn(record) && (await checkAppNetwork())) store.dispatch(moveOfflineRequestBack(record.id));
}

/** They concern the moment, or the token, and not what was sent. */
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
