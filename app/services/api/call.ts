import type { AxiosResponse } from 'axios';

import type { FormParts } from '@/utils/formParts';
import { rememberAccount } from '@/store/rememberAccount';
import { setIsLoading } from '@/store/slices/appSlice';
import { store } from '@/store/store';

import { checkAppNetwork } from '../checkNetwork/checkAppNetwork';
import { apiInstance, bearer, type ApiEnvelope } from './apiInstance';
import { pageText, queryText, type Query } from './query';
import { isRecord } from './refusals';
import { whileItMoves, type OnProgress, type WaitOptions } from './whileItMoves';

/** Sends a form for which the user waits. */
export type Upload = (form: FormParts, onProgress?: OnProgress) => Promise<unknown>;

export type Call<Body, Result> = WaitOptions & {
  /** Default: `post` with a body, else `get`. */
  method?: 'get' | 'post' | 'put';
  /** Of `urlConstants`, with the ids that belong to it. */
  path: string;
  query?: Query;
  /** A paged list: the page comes first in the query, then the filters that are set. */
  page?: number;
  filters?: Query;
  body?: object | FormParts;

  /**
   * What counts as success. `body`: the body's `status` is the number 200; `http`: the HTTP status is 200; `answer`: any
   * good one; `any`: whatever came, nothing included, for the caller to judge.
   */
  accept: 'body' | 'http' | 'any' | 'answer';
  /**
   * A further test of an answer that passed the first, but for `any`: the back end also refuses with HTTP 200, which must
   * not pass for "none". By default it is `isRecord`, which nothing empty passes either. Saves that may be answered without
   * a word take `isAccepted`.
   */
  check?: (body: Body) => boolean;
  /** What the caller gets of the body; all of it by default. */
  pick?: (body: Body) => Result;
  /** What a success leaves in the store, unless another account has become active meanwhile. */
  keep?: (body: Body) => void;
  /** An answer that fails the test resolves all the same, for the caller to judge. */
  refused?: 'resolve';

  /** Of the account that is meant, where another may be active by then. */
  token?: string;
  /** Raises the app's busy flag until the call has settled. */
  busy?: boolean;
  /** Asks first whether the internet can be reached; rejects with `true` when it can't. */
  probe?: boolean;
};

/** Calls that may resolve without an answer; their callers must look before they read. */
type MayBeUnanswered = { accept: 'any' } | { refused: 'resolve' };

function passes<Body>(
  { accept, check = isRecord }: Call<Body, unknown>,
  response: AxiosResponse<Body> | undefined,
): boolean {
  if (accept === 'any') return true;
  if (!response) return false;
  if (accept === 'http' && response.status !== 200) return false;
  if (accept === 'body' && (response.data as ApiEnvelope).status !== 200) return false;
  return check(response.data);
}

async function send<Body>(options: Call<Body, unknown>) {
  const { path, query, page, filters, body, token, timeout, onProgress, busy, probe } = options;
  const method = options.method ?? (body ? 'post' : 'get');
  const url = path + (page === undefined ? '' : pageText(page, filters)) + (query ? queryText(query) : '');
  const isStillActive = rememberAccount();

  if (busy) store.dispatch(setIsLoading(true));
  try {
    if (probe && !(await checkAppNetwork())) throw true;
    // It would go out with the next account's token.
    if (!isStillActive()) throw undefined;
    const headers = token ? { Authorization: bearer(token) } : undefined;
    const response: AxiosResponse<Body> | undefined = await whileItMoves(
      watch => apiInstance.request({ method, url, data: body, headers, ...watch }),
      { timeout, onProgress },
    );
    const accepted = passes(options, response);
    if (accepted && response?.data && isStillActive()) options.keep?.(response.data);
    return { response, accepted };
  } finally {
    if (busy) store.dispatch(setIsLoading(false));
  }
}

/**
 * The one way in which a service calls the main back end. Gives the answer's body, or what `pick` takes of it;
 * a refusal rejects with the body, a failure of the client with that failure (see `refusalText`).
 */
export function call<Body = ApiEnvelope, Result = Body>(
  options: Call<Body, Result> & MayBeUnanswered,
): Promise<Result | undefined>;
export function call<Body = ApiEnvelope, Result = Body>(options: Call<Body, Result>): Promise<Result>;
export async function call<Body, Result>(options: Call<Body, Result>): Promise<unknown> {
  const { response, accepted } = await send(options);
  if (!accepted && options.refused !== 'resolve') throw response?.data;
  const body = response?.data;
  // Axios has a text for it, which a save's caller can read members of. In the place of a list it would break a screen.
  if (!body) return options.check ? body : undefined;
  return accepted && options.pick ? options.pick(body) : body;
}

/** The same for the few callers that read the HTTP status: gives the whole answer, and rejects with it. */
export function callForResponse<Body = ApiEnvelope>(
  options: Call<Body, Body> & MayBeUnanswered,
): Promise<AxiosResponse<Body> | undefined>;
export function callForResponse<Body = ApiEnvelope>(options: Call<Body, Body>): Promise<AxiosResponse<Body>>;
export async function callForResponse<Body>(options: Call<Body, Body>): Promise<unknown> {
  const { response, accepted } = await send(options);
  if (!accepted) throw response;
  return response;
}
