import type { AxiosRequestConfig, AxiosResponse } from 'axios';

import { sameId } from '@/records/common';
import type { OfflineRequest } from '@/records/offlineRequest';
import { activeUserId, ownReports } from '@/store/selectors';
import { changeOfflineRequest } from '@/store/slices/appSlice';
import { store } from '@/store/store';
import { isFormParts } from '@/utils/formParts';

import { apiInstance, type ApiEnvelope } from '../api/apiInstance';
import { answerOf, isRefusedBody, isSignedOut, refusalText } from '../api/refusals';
import { whileItMoves } from '../api/whileItMoves';
import { checkAppNetwork } from '../checkNetwork/checkAppNetwork';
import { hasArrived, isTwin } from './hasArrived';
import { writeJson } from './writeJson';

/** What became of a post. No answer says nothing against the report: it is sent again. */
export type Answer =
  | { meaning: 'accepted'; answer: ApiEnvelope }
  | { meaning: 'refused'; answer: ApiEnvelope; message: string }
  | { meaning: 'none' };

const none: Answer = { meaning: 'none' };

/** Nobody waits for it, and the back end may take minutes over sixty photos. */
const mostStillMs = 320_000;

/** They concern the moment, or the token, and not what was sent. */
const passing = [401, 408, 429];

function refusal(response: AxiosResponse<ApiEnvelope>): Answer {
  const message = refusalText(response) || 'The report was not accepted.';
  return { meaning: 'refused', message, answer: refusalText(response.data) ? response.data : { message } };
}

function meaningOf(response: AxiosResponse<ApiEnvelope> | undefined): Answer {
  if (!response) return none;
  const { status, data } = response;
  if (passing.includes(status) || status >= 500 || isSignedOut(data)) return none;
  if (status >= 400 || isRefusedBody(data)) return refusal(response);
  return { meaning: 'accepted', answer: data };
}

/** Posts a report, with the token of the account that made it or not at all. */
export const post = (record: OfflineRequest): Promise<Answer> =>
  send(record).catch(error => {
    console.warn('A report could not be sent.', error);
    return none;
  });

async function send(record: OfflineRequest): Promise<Answer> {
  const isOwn = () => sameId(record.userId, activeUserId(store.getState()));
  if (record.sentAt && !record.hasTwin && isOwn()) {
    const isThere = await hasArrived(record).catch(() => undefined);
    if (isThere) return { meaning: 'accepted', answer: {} };
    // It can be asked later. Where the back end doesn't tell although it can be reached, twice is better than never.
    if (isThere === undefined && !(await checkAppNetwork())) return none;
  }
  const body = isFormParts(record.data) ? record.data : await writeJson(record.data);
  if (!isOwn()) return none;
  store.dispatch(changeOfflineRequest({ id: record.id, sentAt: record.sentAt ?? Date.now() }));
  for (const other of ownReports(store.getState()))
    if (isTwin(record, other)) store.dispatch(changeOfflineRequest({ id: other.id, hasTwin: true }));
  const request = whileItMoves(
    watch =>
      apiInstance.post<ApiEnvelope>(record.url, body, {
        ...(record.headers as AxiosRequestConfig),
        ...watch,
        // It is what it has to be.
        transformRequest: [],
      }),
    { timeout: mostStillMs },
  );
  return meaningOf(await request.catch(answerOf));
}
