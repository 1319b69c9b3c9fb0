import { useEffect, useEffectEvent, useState } from 'react';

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
  const [state, setState] = useState<State<Answer>>({ text, step: 'typing' });
  if (state.text !== text) setState({ text, step: 'typing' });
  const tell = useEffectEvent((answer: Answer) => answer && onAnswer?.(answer));

  useEffect(() => {
    if (!isAsked) return;
    let isPresent = true;
    const settle = (answer?: Answer) => {
      if (!isPresent) return;
      setState({ text, step: 'settled', answer });
      if (answer) tell(answer);
    };
    const timer = setTimeout(() => {
      setState({ text, step: 'running' });
      ask(text).then(settle, () => settle());
    }, delayMs);
    return () => {
      isPresent = false;
      clearTimeout(timer);
    };
  }, [text, isAsked, ask, delayMs]);

  const { step, answer } = state;
  return {
    isRunning: isAsked && step === 'running',
    /** Nothing is known yet: the typing pauses, or the request is under way. */
    isPending: isAsked && step !== 'settled',
    answer: isAsked && answer ? answer : undefined,
  };
}
