import { useEffect, useState } from 'react';

type LookUp<Answer> = {
  text: string;
  /** Whether the text is worth asking about. */
  isAsked: boolean;
  ask: (text: string) => Promise<Answer>;
  delayMs?: number;
};

/** Asks the back end about a text as it is typed. Only the answer for the present text counts. */
export function useLookUp<Answer>({ text, isAsked, ask, delayMs = 0 }: LookUp<Answer>) {
  const [asked, setAsked] = useState<string>();
  const [found, setFound] = useState<{ text: string; answer: Answer | undefined }>();

  useEffect(() => {
    if (!isAsked) return;
    let isPresent = true;
    const timer = setTimeout(() => {
      setAsked(text);
      void ask(text)
        .catch(() => undefined)
        .then(answer => isPresent && setFound({ text, answer }));
    }, delayMs);
    return () => {
      isPresent = false;
      clearTimeout(timer);
    };
  }, [text, isAsked, ask, delayMs]);

  const isAnswered = found?.text === text;
  return {
    isRunning: isAsked && asked === text && !isAnswered,
    answer: isAnswered ? found.answer : undefined,
  };
}
