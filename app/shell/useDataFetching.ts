import { useEffect } from 'react';

import { followAppState } from '@/platform/appWindow';
import { replayQueue } from '@/services/offline/replay';
import { useAppSelector } from '@/store/hooks';
import { activeUserId, isConnected } from '@/store/selectors';

import { useRefusalNotice } from './useRefusalNotice';

/** Sends what waits in the queue whenever there is reason to believe that it gets through now. */
export function useDataFetching() {
  const hasConnection = useAppSelector(isConnected);
  const userId = useAppSelector(activeUserId);

  useEffect(() => {
    if (hasConnection) void replayQueue({ hasNewConnection: true });
  }, [hasConnection]);
  useEffect(() => void replayQueue(), [userId]);
  useEffect(() => followAppState(state => state === 'active' && void replayQueue()), []);

  useRefusalNotice();
}
