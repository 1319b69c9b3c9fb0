import { withinTime } from '@/utils/withinTime';

/** The browser may not read the answer, but the request fails only if there is none. */
export async function isReachable(url: string, timeoutMs: number): Promise<boolean> {
  if (!navigator.onLine) return false;
  const ask = (signal: AbortSignal) =>
    fetch(url, { method: 'HEAD', mode: 'no-cors', cache: 'no-store', signal });
  return withinTime(timeoutMs, ask).then(
    () => true,
    () => false,
  );
}

/** How soon an address that didn't answer is asked again. */
const retryMs = 5000;

/** The browser only knows whether there is a link: the address is asked as well. */
export function subscribeToReachability(
  url: string,
  timeoutMs: number,
  report: (reachable: boolean | null) => void,
) {
  let stopped = false;
  let timer: ReturnType<typeof setTimeout> | undefined;
  /** Counts the requests: only the answer to the latest one counts. */
  let latest = 0;

  async function ask() {
    clearTimeout(timer);
    const question = ++latest;
    const reachable = await isReachable(url, timeoutMs);
    if (stopped || question !== latest) return;
    report(reachable);
    if (!reachable && navigator.onLine) timer = setTimeout(ask, retryMs);
  }
  const lose = () => {
    clearTimeout(timer);
    latest++;
    report(false);
  };
  window.addEventListener('online', ask);
  window.addEventListener('offline', lose);
  void ask();

  return () => {
    stopped = true;
    clearTimeout(timer);
    window.removeEventListener('online', ask);
    window.removeEventListener('offline', lose);
  };
}
