import { useEffect } from 'react';

import { followAppState } from '@/platform/appWindow';
import { replayQueue } from '@/services/offline/submit';
import { useAppSelector } from '@/store/hooks';
import { activeUserId } from '@/store/selectors';

/** Sends what waits in the queue whenever there is reason to believe that it gets through now. */
export function useDataFetching() {
  const connection = useAppSelector(state => state.network.isConnected);
  const userId = useAppSelector(activeUserId);

  useEffect(() => {
    if (connection) replayQueue();
  }, [connection]);

  // What failed although the network was there: a refused token, a busy server.
  useEffect(() => {
    if (userId) replayQueue({ onlyRetries: true });
  }, [userId]);
  useEffect(() => followAppState(state => state === 'active' && replayQueue({ onlyRetries: true })), []);
}
