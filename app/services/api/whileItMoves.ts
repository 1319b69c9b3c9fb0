import type { AxiosProgressEvent, AxiosRequestConfig } from 'axios';

import { stayAwake } from '@/platform/stayAwake';

/** How long a request may stand still before it is ended. */
export const longestWait = 30_000;
/** A phone reports a photo as sent once the system has taken it over: on a weak signal, the rest is still on its way. */
const longestWaitForPhotos = 60_000;
const photoBytes = 50_000;
/** A timer that is this late has stood still with the whole app, while the phone was locked. */
const lateMs = 5000;
/** Android would end a request after `timeout`, even while it moves. */
const never = 24 * 60 * 60_000;

/** Gets how much of an upload is through. */
export type OnProgress = (percent: number) => void;

export type WaitOptions = {
  /** How long it may stand still, in milliseconds, where 30 seconds are wrong. */
  timeout?: number;
  onProgress?: OnProgress;
};

type Watch = Pick<AxiosRequestConfig, 'signal' | 'onUploadProgress' | 'onDownloadProgress' | 'timeout'>;

/**
 * Runs a request for as long as it moves, however large it is, and ends it after half a minute without a byte. After
 * photos it waits longer for the answer, since whatever is given up too early is sent twice. The phone stays awake
 * meanwhile: an iPhone that locks itself ends uploads. `request` puts what it gets into its axios settings.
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
      // The app has stood still, and an answer may have come meanwhile: look before ending the request.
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
  // On a weak signal, a large fleet takes longer than that to come in.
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
