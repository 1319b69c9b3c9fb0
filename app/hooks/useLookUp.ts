import { useCallback, useEffect, useEffectEvent, useRef, useState } from 'react';

import { useWindowState } from './useWindowState';

type Options<Answer> = {
  text: string;
  /** Whether to look the text up: it may be too short. */
  isAsked: boolean;
  /** Must stay the same function from one drawing to the next: a new one asks again. */
  ask: (text: string) => Promise<Answer>;
  /** How long typing must pause before the request. */
  delayMs?: number;
  /** Gets each answer, to fill other fields with it. */
  onAnswer?: (answer: NonNullable<Answer>) => void;
};

type State<Answer> = { text: string; step: 'typing' | 'running' | 'settled'; answer?: Answer };

/**
 * Looks a text up at the back end while it is typed. Only the answer for the present text counts; an empty one counts as a
 * failure.
 */
export function useLookUp<Answer>({ text, isAsked, ask, delayMs = 0, onAnswer }: Options<Answer>) {
  const [state, setState] = useWindowState<State<Answer>>('look-up', { text, step: 'typing' });
  const [attempt, setAttempt] = useState(0);
  const tell = useEffectEvent((answer: Answer) => answer && onAnswer?.(answer));
  // A hidden window is drawn anew when it is back: looked up again, the answer would replace what the user has changed
  // since.
  const wasSettled = useRef(state.text === text && state.step === 'settled');

  useEffect(() => {
    if (wasSettled.current) {
      wasSettled.current = false;
      return;
    }
    let isPresent = true;
    const step = (next: State<Answer>) => isPresent && setState(next);
    step({ text, step: 'typing' });
    if (!isAsked) return;
    const settle = (answer?: Answer) => {
      step({ text, step: 'settled', answer });
      if (isPresent && answer) tell(answer);
    };
    const timer = setTimeout(() => {
      step({ text, step: 'running' });
      ask(text).then(settle, () => settle());
    }, delayMs);
    return () => {
      isPresent = false;
      clearTimeout(timer);
    };
  }, [text, isAsked, ask, delayMs, setState, attempt]);

  const { step, answer }: State<Answer> = state.text === text ? state : { text, step: 'typing' };
  return {
    isRunning: isAsked && step === 'running',
    /** Nothing is known yet: the user is typing, or the request is on its way. */
    isPending: isAsked && step !== 'settled',
    answer: isAsked && answer ? answer : undefined,
    hasFailed: isAsked && step === 'settled' && !answer,
    /** Looks the same text up again. */
    retry: useCallback(() => setAttempt(count => count + 1), []),
  };
}
