import { useEffect, useEffectEvent, useState } from 'react';

import type { Id } from '@/records/common';

/**
 * What the back end says about something, asked for once, and again when `key` changes: the vehicle, say, that is
 * meant. There is no answer until it comes, nor after a failure; without a key nothing is asked for.
 */
export function useAnswer<Answer>(
  key: Id | boolean | null | undefined,
  load: () => Promise<Answer>,
): { answer?: Answer; isLoading: boolean } {
  const [held, setHeld] = useState<{ key: typeof key; answer?: Answer }>();
  const ask = useEffectEvent(load);

  useEffect(() => {
    if (!key) return;
    let isAwaited = true;
    const hold = (answer?: Answer) => isAwaited && setHeld({ key, answer });
    ask().then(hold, () => hold());
    return () => {
      isAwaited = false;
    };
  }, [key]);

  const isAnswered = held?.key === key;
  return { answer: isAnswered ? held?.answer : undefined, isLoading: Boolean(key) && !isAnswered };
}
