import { appConstants } from '@/constants/appConstants';
import { isReachable, subscribeToReachability } from '@/platform/reachability';
import { connectionChange } from '@/store/slices/networkSlice';
import { store } from '@/store/store';

const timeoutMs = 15000;

/**
 * Whether the internet can really be reached. If so, the app counts as connected; it never counts as disconnected because
 * of this.
 */
export async function checkAppNetwork(): Promise<boolean> {
  const reachable = await isReachable(appConstants.reachabilityUrl, timeoutMs).catch(() => false);
  if (reachable) store.dispatch(connectionChange(true));
  return reachable;
}

export const checkAppNetwork2 = checkAppNetwork;

/** Keeps the store up to date about the connection. Gives the function that ends this. */
export const followNetwork = () =>
  subscribeToReachability(appConstants.reachabilityUrl, timeoutMs, reachable =>
    store.dispatch(connectionChange(reachable)),
  );
