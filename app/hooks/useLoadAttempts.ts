import { useState } from 'react';

import { connections } from '@/services/checkNetwork/connections';

import { useRetryOnceConnected } from './useRetryOnceConnected';

const firstOf = (address: string) => ({ address, count: 0, at: connections.get(), hasFailed: false });

/**
 * Tries again for widgets that load by themselves, such as a picture or a document. The widget calls `fail` when it can't
 * load. With `count` as its `key` it is made anew for the next try: by `retry`, or once the connection is back.
 */
export function useLoadAttempts(address: string) {
  const [attempt, setAttempt] = useState(() => firstOf(address));
  if (attempt.address !== address) setAttempt(firstOf(address));

  const retry = () =>
    setAttempt(({ count }) => ({ address, count: count + 1, at: connections.get(), hasFailed: false }));
  useRetryOnceConnected(attempt.hasFailed ? attempt.at : undefined, retry);

  return {
    count: attempt.count,
    hasFailed: attempt.hasFailed,
    // A failure that comes late, from an earlier try or address, doesn't count.
    fail: () => setAttempt(held => (held === attempt ? { ...held, hasFailed: true } : held)),
    retry,
  };
}
