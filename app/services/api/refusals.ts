import { isAxiosError, type AxiosResponse } from 'axios';

import type { ApiEnvelope } from './apiInstance';

type Members = Record<string, unknown>;

const membersOf = (value: unknown): Members => (value && typeof value === 'object' ? (value as Members) : {});

const refusingWords = ['error', 'fail', 'failed'];

const isRefusingNumber = (status: number) => status < 200 || status > 299;

function isRefusingText(status: string): boolean {
  const text = status.trim().toLowerCase();
  return refusingWords.includes(text) || (/^\d+$/.test(text) && isRefusingNumber(Number(text)));
}

const holdsSomething = (value: unknown) =>
  Boolean(value) && (typeof value !== 'object' || Object.keys(value as object).length > 0);

/** The token isn't valid any more. What was sent may be fine. */
export const isSignedOut = (body: unknown) => membersOf(body).message === 'Unauthenticated.';

/**
 * Whether the body refuses although the HTTP status is good. `status` may also be the saved record's own, such as
 * "active". With `hasOwnStatus` every text counts as the record's, and every number below 100.
 */
export function isRefusedBody(body: unknown, { hasOwnStatus = false } = {}): boolean {
  const { status, errors, data } = membersOf(body);
  const isOwn = hasOwnStatus && (typeof status === 'string' || Number(status) < 100);
  if (!isOwn && typeof status === 'number' && isRefusingNumber(status)) return true;
  if (!isOwn && typeof status === 'string' && isRefusingText(status)) return true;
  return holdsSomething(errors) || holdsSomething(membersOf(data).errors);
}

/** For the `check` of a save that isn't queued. An empty body is fine. */
export const isAccepted = (body: unknown) => !isRefusedBody(body) && !isSignedOut(body);

/** `isAccepted` for answers that may be the saved record, with a `status` of its own. */
export const isAcceptedRecord = (body: unknown) =>
  !isRefusedBody(body, { hasOwnStatus: true }) && !isSignedOut(body);

/** Whether a record or list came, and not a refusal or nothing. */
export const isRecord = (body: unknown) => Boolean(body) && isAcceptedRecord(body);

/** The answer within a failure, whichever form the client gives it. */
export function answerOf(failure: unknown): AxiosResponse<ApiEnvelope> | undefined {
  if (isAxiosError<ApiEnvelope>(failure)) return failure.response;
  // Only an answer has a `config`: a refusing body may have `status` and `data`, too.
  return 'config' in membersOf(failure) ? (failure as AxiosResponse) : undefined;
}

/**
 * Whether HTTP or the body says 400 to 499, or the body refuses in words. After any other failure, what was sent may be
 * saved: from HTTP 500 on, whatever the body says.
 */
export function isRefusal(failure: unknown): boolean {
  const answer = answerOf(failure);
  if (Number(answer?.status) >= 500) return false;
  const { status, code, ...words } = membersOf(answer?.data ?? failure);
  const isRefusing = (number: unknown) => Number(number) >= 400 && Number(number) < 500;
  return (
    [answer?.status, status, code].some(isRefusing) ||
    !isAccepted(Number(status) ? words : { ...words, status })
  );
}

/** The texts in a list of errors: plain ones, messages by field, or entries with a member that holds the text. */
function textsIn(errors: unknown): string[] {
  if (typeof errors === 'string') return errors ? [errors] : [];
  const { detail, msg, message } = membersOf(errors);
  const own = detail || msg || message;
  return typeof own === 'string' ? [own] : Object.values(membersOf(errors)).flatMap(textsIn);
}

/** Shown on HTTP 413, such as for five photos in full size. A proxy that answers so has no words for the user. */
const tooLarge = 'This is too large to be sent. Please use fewer or smaller files.';

/**
 * What to tell the user about a refusal: the server's own words, with a line for each field. Empty for errors of the app
 * itself.
 */
export function refusalText(failure: unknown): string {
  const response = answerOf(failure);
  const body = membersOf(response?.data ?? (failure instanceof Error ? undefined : failure));
  const data = membersOf(body.data);
  const places = [body.errors, data.errors, body.msg, body.message, body.detail, data.msg, data.message];
  const words = places.map(place => textsIn(place).join('\n')).find(Boolean);
  return words ?? (response?.status === 413 ? tooLarge : '');
}
