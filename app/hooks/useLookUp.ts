import { useCallback, useEffect, useEffectEvent, useRef, useState } from 'react';

import { useWindowState } from './useWindowState';

type Options<Answer> = {
  text: string;
  /** Whether the text is worth asking about. */
  isAsked: boolean;
  /** Keep the function the same from one drawing to the next: another one asks again. */
  ask: (text: string) => Promise<Answer>;
  /** How long the typing must pause first. */
  delayMs?: number;
  /** Gets the answer as it comes, for fields that it fills. */
  onAnswer?: (answer: NonNullable<Answer>) => void;
};

type State<Answer> = { text: string; step: 'typing' | 'running' | 'settled'; answer?: Answer };

/**
 * Asks the back end about a text as it is typed. Only the answer for the present text counts, and one that says nothing
 * counts as a failure.
 */
export function useLookUp<Answer>({ text, isAsked, ask, delayMs = 0, onAnswer }: Options<Answer>) {
  const [state, setState] = useWindowState<State<Answer>>('look-up', { text, step: 'typing' });
  const [attempt, setAttempt] = useState(0);
  const tell = useEffectEvent((answer: Answer) => answer && onAnswer?.(answer));
  // In a window that was hidden meanwhile: asked again, it would replace what was mended since.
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
    /** Nothing is known yet: the typing pauses, or the request is under way. */
    isPending: isAsked && step !== 'settled',
    answer: isAsked && answer ? answer : undefined,
    hasFailed: isAsked && step === 'settled' && !answer,
    /** Asks about the same text again. */
    retry: useCallback(() => setAttempt(count => count + 1), []),
  };
}
