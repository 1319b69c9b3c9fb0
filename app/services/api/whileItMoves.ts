import type { AxiosProgressEvent, AxiosRequestConfig } from 'axios';

const mostStillMs = 30_000;
/** Phones call a file sent once they have taken it up, and a weak signal then still carries the end of it. */
const mostUnansweredMs = 60_000;
/** A timer that is this late has stood still with the whole app, which the phone had put aside. */
const lateMs = 5000;

/**
 * Runs an upload that may take as long as its size and the signal want, and ends it once nothing has moved for half a
 * minute. For the answer it waits longer: what is given up too early is sent twice. The request takes what it is given
 * into its settings. `onProgress` learns how many percent are through.
 */
export async function whileItMoves<Answer>(
  request: (watch: Pick<AxiosRequestConfig, 'signal' | 'onUploadProgress' | 'timeout'>) => Promise<Answer>,
  onProgress?: (percent: number) => void,
): Promise<Answer> {
  const controller = new AbortController();
  let timer: ReturnType<typeof setTimeout> | undefined;
  const endAfter = (ms: number) => {
    clearTimeout(timer);
    const due = Date.now() + ms;
    timer = setTimeout(() => (Date.now() > due + lateMs ? endAfter(ms) : controller.abort()), ms);
  };
  const onUploadProgress = ({ progress }: AxiosProgressEvent) => {
    endAfter(progress === 1 ? mostUnansweredMs : mostStillMs);
    if (progress !== undefined) onProgress?.(Math.floor(progress * 100));
  };
  endAfter(mostStillMs);
  try {
    return await request({ signal: controller.signal, onUploadProgress, timeout: 0 });
  } finally {
    clearTimeout(timer);
  }
}
