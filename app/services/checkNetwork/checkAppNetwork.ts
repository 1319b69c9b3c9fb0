import { appConstants } from '@/constants/appConstants';
import { isReachable, subscribeToReachability } from '@/platform/reachability';
import { connectionChange } from '@/store/slices/networkSlice';
import { store } from '@/store/store';

const timeoutMs = 15000;

/** Whether the internet can really be reached. It marks the app as connected, never as disconnected. */
export async function checkAppNetwork(): Promise<boolean> {
  const reachable = await isReachable(appConstants.reachabilityUrl, timeoutMs).catch(() => false);
  if (reachable) store.dispatch(connectionChange(true));
  return reachable;
}

export const checkAppNetwork2 = checkAppNetwork;

/** Feeds what the platform reports into the store. Gives the operation that ends it. */
export const followNetwork = () =>
  subscribeToReachability(appConstants.reachabilityUrl, timeoutMs, reachable =>
    store.dispatch(connectionChange(reachable)),
  );
