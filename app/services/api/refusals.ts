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

/** The token isn't valid any more: that says nothing against what was sent. */
export const isSignedOut = (body: unknown) => membersOf(body).message === 'Unauthenticated.';

/**
 * Whether the back end refuses in the body of an answer whose HTTP status is a good one. Other words in `status`
 * may be the saved record's own ("active"); with `hasOwnStatus` any text is, and so is a number below 100.
 */
export function isRefusedBody(body: unknown, { hasOwnStatus = false } = {}): boolean {
  const { status, errors, data } = membersOf(body);
  const isOwn = hasOwnStatus && (typeof status === 'string' || Number(status) < 100);
  if (!isOwn && typeof status === 'number' && isRefusingNumber(status)) return true;
  if (!isOwn && typeof status === 'string' && isRefusingText(status)) return true;
  return holdsSomething(errors) || holdsSomething(membersOf(data).errors);
}

/** For the `check` of a save that isn't queued. An empty body refuses nothing. */
export const isAccepted = (body: unknown) => !isRefusedBody(body) && !isSignedOut(body);

/** The same where the answer may be the saved record, with a `status` of its own. */
export const isAcceptedRecord = (body: unknown) =>
  !isRefusedBody(body, { hasOwnStatus: true }) && !isSignedOut(body);

/** A record or list came, and no refusal in its place. */
export const isRecord = (body: unknown) => Boolean(body) && isAcceptedRecord(body);

/** The answer that a failure of a client carries, whichever of its shapes it has. */
export function answerOf(failure: unknown): AxiosResponse<ApiEnvelope> | undefined {
  if (isAxiosError<ApiEnvelope>(failure)) return failure.response;
  // A refusing body may have `status` and `data` too.
  return 'config' in membersOf(failure) ? (failure as AxiosResponse) : undefined;
}

/** The texts in a list of errors, in the messages of each field, or in entries that say it in a member. */
function textsIn(errors: unknown): string[] {
  if (typeof errors === 'string') return errors ? [errors] : [];
  const { detail, msg, message } = membersOf(errors);
  const own = detail || msg || message;
  return typeof own === 'string' ? [own] : Object.values(membersOf(errors)).flatMap(textsIn);
}

/** Five photos in full size may be, or a scan. A proxy says so on a page of its own, or not at all. */
const tooLarge = 'This is too large to be sent. Please use fewer or smaller files.';

/** What a refusal says to the user: the server's own words, field errors a line each. The app's own errors mean nothing to them. */
export function refusalText(failure: unknown): string {
  const response = answerOf(failure);
  const body = membersOf(response?.data ?? (failure instanceof Error ? undefined : failure));
  const data = membersOf(body.data);
  const places = [body.errors, data.errors, body.msg, body.message, body.detail, data.msg, data.message];
  const words = places.map(place => textsIn(place).join('\n')).find(Boolean);
  return words ?? (response?.status === 413 ? tooLarge : '');
}
