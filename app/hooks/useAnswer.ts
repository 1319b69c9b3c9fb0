import { useCallback, useEffect, useEffectEvent, useState } from 'react';

import type { Id } from '@/records/common';
import { connections } from '@/services/checkNetwork/connections';

import { useRetryOnceConnected } from './useRetryOnceConnected';

type Key = Id | boolean | null | undefined;

/** Asked for once. An object of its own for each try. */
type Attempt = { key: Key };

type Outcome<Answer> = { attempt: Attempt; answer?: Answer; lastAnswer?: Answer; failedAt?: number };

const lastAnswerFor = <Answer>(key: Key, outcome: Outcome<Answer> | undefined) =>
  outcome?.attempt.key === key ? outcome?.lastAnswer : undefined;

/**
 * What the back end says about something, asked for once, and again when `key` changes: the vehicle, say, that is
 * meant. Without a key nothing is asked for. When nothing came, `hasFailed` says so, and it is asked for again once the
 * connection is back, or by `retry`: `LoadFailure` offers that. `lastAnswer` stays while the same is asked for again, and
 * when that fails: for screens that load anew on every return.
 */
export function useAnswer<Answer>(key: Key, load: () => Promise<Answer>) {
  const [attempt, setAttempt] = useState<Attempt>({ key });
  const [outcome, setOutcome] = useState<Outcome<Answer>>();
  const ask = useEffectEvent(load);
  if (attempt.key !== key) setAttempt({ key });

  useEffect(() => {
    if (!attempt.key) return;
    let isAwaited = true;
    const failedAt = connections.get();
    const hold = (answer?: Answer) =>
      isAwaited &&
      setOutcome(held =>
        answer === undefined
          ? { attempt, failedAt, lastAnswer: lastAnswerFor(attempt.key, held) }
          : { attempt, answer, lastAnswer: answer },
      );
    ask().then(hold, () => hold());
    return () => {
      isAwaited = false;
    };
  }, [attempt]);

  const isSettled = outcome?.attempt === attempt && attempt.key === key;
  const { answer, failedAt } = isSettled ? outcome : {};
  const retry = useCallback(() => setAttempt(({ key }) => ({ key })), []);
  useRetryOnceConnected(failedAt, retry);

  return {
    answer,
    lastAnswer: lastAnswerFor(key, outcome),
    isLoading: Boolean(key) && !isSettled,
    hasFailed: failedAt !== undefined,
    retry,
  };
}
