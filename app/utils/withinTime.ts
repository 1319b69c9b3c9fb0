/**
 * Gives a request up after a time: a phone waits for ever on a connection that has died without a word. `givenUp` ends the
 * request earlier.
 */
export async function withinTime<Answer>(
  longestMs: number,
  request: (signal: AbortSignal) => Promise<Answer>,
  givenUp?: AbortSignal,
): Promise<Answer> {
  const end = new AbortController();
  const timer = setTimeout(() => end.abort(), longestMs);
  givenUp?.addEventListener('abort', () => end.abort());
  try {
    return await request(end.signal);
  } finally {
    clearTimeout(timer);
  }
}
