import { isConnected } from '@/store/selectors';
import { store } from '@/store/store';
import { createLiveValue } from '@/utils/liveValue';

/** How many times the connection has come back. A request that failed before the last time is worth another try. */
export const connections = createLiveValue(0);

let wasConnected = isConnected(store.getState());

store.subscribe(() => {
  const isConnectedNow = isConnected(store.getState());
  if (isConnectedNow === wasConnected) return;
  wasConnected = isConnectedNow;
  if (isConnectedNow) connections.set(connections.get() + 1);
});
