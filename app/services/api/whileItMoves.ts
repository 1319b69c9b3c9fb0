import type { AxiosProgressEvent, AxiosRequestConfig } from 'axios';

import { stayAwake } from '@/platform/stayAwake';

/** How long anybody is kept waiting while nothing moves. */
export const longestWait = 30_000;
/** Phones call a photo sent once they have taken it up, and a weak signal then still carries the end of it. */
const longestWaitForPhotos = 60_000;
const photoBytes = 50_000;
/** A timer that is this late has stood still with the whole app, which the phone had put aside. */
const lateMs = 5000;
/** Android ends a request by the clock, however well it moves. */
const never = 24 * 60 * 60_000;

/** Learns how many percent of an upload are through. */
export type OnProgress = (percent: number) => void;

export type WaitOptions = {
  /** In milliseconds, where half a minute isn't the right end. */
  timeout?: number;
  onProgress?: OnProgress;
};

type Watch = Pick<AxiosRequestConfig, 'signal' | 'onUploadProgress' | 'onDownloadProgress' | 'timeout'>;

/**
 * Runs a request that may take as long as its size and the signal want, and ends it once nothing has moved for half a
 * minute. For the answer to photos it waits longer: what is given up too early is sent twice. While they go up the phone
 * stays awake: an iPhone that locks itself ends them. The request takes what it is given into its settings.
 */
export async function whileItMoves<Answer>(
  request: (watch: Watch) => Promise<Answer>,
  { timeout = longestWait, onProgress }: WaitOptions = {},
): Promise<Answer> {
  const controller = new AbortController();
  let timer: ReturnType<typeof setTimeout> | undefined;
  const endAfter = (ms: number) => {
    clearTimeout(timer);
    const due = Date.now() + ms;
    timer = setTimeout(() => {
      // What came meanwhile is there at once.
      if (Date.now() > due + lateMs) endAfter(Math.min(ms, longestWait));
      else controller.abort();
    }, ms);
  };
  let letSleep: (() => void) | undefined;
  const onUploadProgress = ({ progress, loaded, total = loaded }: AxiosProgressEvent) => {
    if (total > photoBytes) letSleep ??= stayAwake();
    endAfter(progress === 1 && loaded > photoBytes ? Math.max(timeout, longestWaitForPhotos) : timeout);
    if (progress !== undefined) onProgress?.(Math.floor(progress * 100));
  };
  // A large fleet comes for longer than that on a weak signal.
  const onDownloadProgress = () => endAfter(timeout);
  endAfter(timeout);
  try {
    return await request({
      signal: controller.signal,
      onUploadProgress,
      onDownloadProgress,
      timeout: never,
    });
  } finally {
    clearTimeout(timer);
    letSleep?.();
  }
}
