import { useCallback, useEffect, useEffectEvent, useState } from 'react';

import type { Id } from '@/records/common';
import { connections } from '@/services/checkNetwork/connections';

import { useRetryOnceConnected } from './useRetryOnceConnected';

type Key = Id | boolean | null | undefined;

/** A record's id is a number in lists, but a text in notifications. */
const isSame = (a: Key, b: Key) => String(a) === String(b);

/** One try: each is a new object. */
type Attempt = { key: Key };

type Outcome<Answer> = { attempt: Attempt; answer?: Answer; lastAnswer?: Answer; failedAt?: number };

const lastAnswerFor = <Answer>(key: Key, outcome: Outcome<Answer> | undefined) =>
  outcome && isSame(outcome.attempt.key, key) ? outcome.lastAnswer : undefined;

/**
 * What a request answers. It is sent once, and again when `key` changes, which names what the request is about, such as a
 * vehicle; without a key nothing is sent. After a failure, `hasFailed` is set, and the request is repeated once the
 * connection is back, or by `retry`, which `LoadFailure` offers. `lastAnswer` stays while the same is asked for again,
 * even if that fails: for screens that load anew on every return.
 */
export function useAnswer<Answer>(key: Key, load: () => Promise<Answer>) {
  const [attempt, setAttempt] = useState<Attempt>({ key });
  const [outcome, setOutcome] = useState<Outcome<Answer>>();
  const ask = useEffectEvent(load);
  if (!isSame(attempt.key, key)) setAttempt({ key });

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

  const isSettled = outcome?.attempt === attempt && isSame(attempt.key, key);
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
