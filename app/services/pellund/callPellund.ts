import { appConstants } from '@/constants/appConstants';
import type { PellundAnswer } from '@/records/telematics';
import { withinTime } from '@/utils/withinTime';

import { queryText, type Query } from '../api/query';

type PellundCall<Body, Result> = {
  /** Of `pellundUrlConstants`. */
  path: string;
  /** Of the API; the first unless given. */
  version?: 2;
  query?: Query;
  /** A request with a body is a POST. */
  body?: object;
  /** Few requests name who asks. */
  authorization?: string;
  /**
   * `http`: an answer with another HTTP status than 200 rejects, and so does a refusal in its body. `served`: only that of a
   * server that fails, since another one says that there is nothing. By default the caller judges the body.
   */
  accept?: 'http' | 'served';
  /** What the caller gets of the body; all of it by default. */
  pick?: (body: Body) => Result;
  /** Gives the request up. */
  signal?: AbortSignal;
};

/** Some answers are reckoned from months of activity. */
const longestMs = 120_000;

/** What stands in the place of data may be a refusal under HTTP 200. */
function refusalIn(answer: unknown): number {
  const { code, status, data } = (answer ?? {}) as PellundAnswer;
  return (!data && Number(code ?? status)) || 0;
}

/** The one way in which a service asks the telematics API. Rejects when no answer came, or one that isn't JSON. */
export async function callPellund<Body, Result = Body>(options: PellundCall<Body, Result>): Promise<Result> {
  const { path, version, query, body, authorization, accept, pick, signal } = options;
  const base = version
    ? appConstants.pellundApiBase.replace(/V1$/, `V${version}`)
    : appConstants.pellundApiBase;
  const address = `${base}/${path.replace(/^\//, '')}${query ? queryText(query) : ''}`;
  const request = {
    method: body ? 'POST' : 'GET',
    headers: { 'Content-Type': 'application/json', ...(authorization && { Authorization: authorization }) },
    body: body && JSON.stringify(body),
  };
  const ask = async (signal: AbortSignal) => {
    const response = await fetch(address, { ...request, signal });
    return { status: response.status, answer: (await response.json()) as Body };
  };
  const { status, answer } = await withinTime(longestMs, ask, signal);
  const refusal = Math.max(status, refusalIn(answer));
  if (accept === 'http' && (status !== 200 || refusal >= 400)) throw answer;
  if (accept === 'served' && refusal >= 500) throw answer;
  return pick ? pick(answer) : (answer as unknown as Result);
}
