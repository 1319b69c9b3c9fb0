const isObject = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null;

/** Name, code and HTTP status. A failure's message, request and answer may hold tokens, names and addresses. */
function kindOf(failure: unknown): string {
  if (!isObject(failure)) return '';
  const { name, code, status, response } = failure;
  return [name, code, isObject(response) ? response.status : status].filter(Boolean).join(' ');
}

/** Writes what went wrong where developers look, in a sentence without personal data. */
export const leaveTrace = (sentence: string, failure: unknown): void =>
  console.warn(sentence, kindOf(failure));

/** For what users needn't hear of: a failure gives `undefined`, and leaves its trace. */
export const quietly = <Result>(work: Promise<Result>, sentence: string): Promise<Result | undefined> =>
  work.catch((failure: unknown) => {
    leaveTrace(sentence, failure);
    return undefined;
  });
