import { withinTime } from '@/utils/withinTime';

/** A request that the browser may not read still tells that the address answered. */
export async function isReachable(url: string, timeoutMs: number): Promise<boolean> {
  if (!navigator.onLine) return false;
  const ask = (signal: AbortSignal) =>
    fetch(url, { method: 'HEAD', mode: 'no-cors', cache: 'no-store', signal });
  return withinTime(timeoutMs, ask).then(
    () => true,
    () => false,
  );
}

/** How often an address that didn't answer is asked again. */
const retryMs = 5000;

/** The browser tells only whether there is a link, so the address is asked as well. */
export function subscribeToReachability(
  url: string,
  timeoutMs: number,
  report: (reachable: boolean | null) => void,
) {
  let stopped = false;
  let timer: ReturnType<typeof setTimeout> | undefined;
  /** What was heard last counts: an answer to an earlier question may come after it. */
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
