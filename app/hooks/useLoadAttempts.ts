import { useState } from 'react';

import { connections } from '@/services/checkNetwork/connections';

import { useRetryOnceConnected } from './useRetryOnceConnected';

const firstOf = (address: string) => ({ address, count: 0, at: connections.get(), hasFailed: false });

/**
 * For what loads by itself: a picture, a document. It calls `fail` when it can't, and with `count` as its `key` it is
 * made anew for another try: by `retry`, or once the connection is back.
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
    // What comes late from another try or address says nothing about this one.
    fail: () => setAttempt(held => (held === attempt ? { ...held, hasFailed: true } : held)),
    retry,
  };
}
