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
  /** From `urlConstants`, with the ids that belong to it: see `pathTo`. */
  path: string;
  query?: Query;
  /** A paged list: the page comes first in the query, then the filters that are set. */
  page?: number;
  filters?: Query;
  body?: object | FormParts;

  /**
   * What counts as success. `body`: the `status` in the body is 200. `http`: the HTTP status is 200. `answer`: any HTTP
   * status from 200 to 299. `any`: everything, even no answer; the caller judges.
   */
  accept: 'body' | 'http' | 'any' | 'answer';
  /**
   * A second test, after `accept`, for every `accept` but `any`: the back end also refuses with HTTP 200, and a refusal
   * must not pass for "none". The default, `isRecord`, also fails an empty answer. A save that may be answered with an
   * empty one takes `isAccepted`.
   */
  check?: (body: Body) => boolean;
  /** Which part of the body the caller gets; all of it by default. */
  pick?: (body: Body) => Result;
  /** Puts what a success brings into the store, unless another account is active by then. */
  keep?: (body: Body) => void;
  /** An answer that fails the tests resolves as well; the caller judges. */
  refused?: 'resolve';

  /** The account's own token, where another account may be active by then. */
  token?: string;
  /**
   * Raises `isLoading` in the store until the call has settled. Nothing draws that flag today: a screen shows its own
   * wait.
   */
  busy?: boolean;
  /** Asks first whether the internet can be reached, and rejects with `true` if it can't. */
  probe?: boolean;
};

/** Calls that may resolve without an answer: callers must check before they read. */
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
    // Another account has become active: the request would go out with its token.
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
  // An empty body is a text here: a save's caller may read `data.status` of it, but as a list it would break a screen.
  if (!body) return options.check ? body : undefined;
  return accepted && options.pick ? options.pick(body) : body;
}

/** `call` for the few callers that need the HTTP status: gives the whole answer, and rejects with it. */
export function callForResponse<Body = ApiEnvelope>(
  options: Call<Body, Body> & MayBeUnanswered,
): Promise<AxiosResponse<Body> | undefined>;
export function callForResponse<Body = ApiEnvelope>(options: Call<Body, Body>): Promise<AxiosResponse<Body>>;
export async function callForResponse<Body>(options: Call<Body, Body>): Promise<unknown> {
  const { response, accepted } = await send(options);
  if (!accepted) throw response;
  return response;
}
