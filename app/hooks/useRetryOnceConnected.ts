import { useEffect, useEffectEvent } from 'react';

import { connections } from '@/services/checkNetwork/connections';

/**
 * Calls `retry` as soon as the connection is back. `failedAt` is the value of `connections` when the failed request was
 * sent, since the connection may be back before the failure is known; `undefined` while nothing has failed.
 */
export function useRetryOnceConnected(failedAt: number | undefined, retry: () => void): void {
  const tryAgain = useEffectEvent(retry);
  useEffect(() => {
    if (failedAt === undefined) return;
    const look = () => connections.get() !== failedAt && tryAgain();
    look();
    return connections.subscribe(look);
  }, [failedAt]);
}
