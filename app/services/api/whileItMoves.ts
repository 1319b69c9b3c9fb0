import type { AxiosRequestConfig } from 'axios';

const mostStillMs = 30_000;

/**
 * Runs an upload that may take as long as its size and the signal want, and ends it once nothing has moved for half a
 * minute. The request takes what it is given into its settings.
 */
export async function whileItMoves<Answer>(
  request: (watch: Pick<AxiosRequestConfig, 'signal' | 'onUploadProgress' | 'timeout'>) => Promise<Answer>,
): Promise<Answer> {
  const controller = new AbortController();
  let timer: ReturnType<typeof setTimeout> | undefined;
  const onUploadProgress = () => {
    clearTimeout(timer);
    timer = setTimeout(() => controller.abort(), mostStillMs);
  };
  onUploadProgress();
  try {
    return await request({ signal: controller.signal, onUploadProgress, timeout: 0 });
  } finally {
    clearTimeout(timer);
  }
}
