import NetInfo from '@react-native-community/netinfo';

/** Whether an address answers at all; a link without the internet behind it doesn't count. */
export async function isReachable(url: string, timeoutMs: number): Promise<boolean> {
  const timer = new AbortController();
  const timeout = setTimeout(() => timer.abort(), timeoutMs);
  try {
    await fetch(url, { method: 'HEAD', signal: timer.signal });
    return true;
  } catch {
    return false;
  } finally {
    clearTimeout(timeout);
  }
}

/** Reports whether the internet can be reached, now and whenever that changes; null while it isn't known. */
export function subscribeToReachability(
  url: string,
  timeoutMs: number,
  report: (reachable: boolean | null) => void,
) {
  NetInfo.configure({
    reachabilityUrl: url,
    reachabilityRequestTimeout: timeoutMs,
    reachabilityTest: async response => response.status > 0,
  });
  return NetInfo.addEventListener(state => report(state.isInternetReachable));
}
