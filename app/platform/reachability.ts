import NetInfo from '@react-native-community/netinfo';

import { withinTime } from '@/utils/withinTime';

/** Whether an address answers at all; a link without the internet behind it doesn't count. */
export const isReachable = (url: string, timeoutMs: number): Promise<boolean> =>
  withinTime(timeoutMs, signal => fetch(url, { method: 'HEAD', signal })).then(
    () => true,
    () => false,
  );

/**
 * Tells whether the internet can be reached, now and whenever that changes; null while it isn't known. Gives the function
 * that ends this.
 */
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
  let last: boolean | null | undefined;
  return NetInfo.addEventListener(({ isInternetReachable }) => {
    // It also tells that 3G has taken the place of 4G. "No" always counts: a request may have got through since the last.
    if (!isInternetReachable || !last) report(isInternetReachable);
    last = isInternetReachable;
  });
}
