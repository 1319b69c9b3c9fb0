import { isConnected } from '@/store/selectors';
import { store } from '@/store/store';
import { createLiveValue } from '@/utils/liveValue';

/** How often the connection has come back: what was asked for before the last time is worth another try. */
export const connections = createLiveValue(0);

let wasConnected = isConnected(store.getState());

store.subscribe(() => {
  const isConnectedNow = isConnected(store.getState());
  if (isConnectedNow === wasConnected) return;
  wasConnected = isConnectedNow;
  if (isConnectedNow) connections.set(connections.get() + 1);
});
