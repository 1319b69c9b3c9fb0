import { useEffect, useEffectEvent } from 'react';

import { connections } from '@/services/checkNetwork/connections';

/**
 * Tries again what failed, as soon as the connection comes back. `failedAt` is what `connections` said when it was
 * asked for: the connection may have come back before the failure was known. There is none while nothing has failed.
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
