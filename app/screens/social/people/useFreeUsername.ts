import { useState } from 'react';

import { useLookUp } from '@/hooks/useLookUp';
import { socialService } from '@/services/socialService';

const fewestLetters = 3;
export const mostLetters = 20;

export const tooShort = (username: string) =>
  username.length < fewestLetters ? `Username must be at least ${fewestLetters} characters long` : undefined;

type Rules = {
  /** Removes characters that can't be in the name while it is being typed. */
  clean: (typed: string) => string;
  /** What is wrong with the name. Nothing: it is worth asking whether it is free. */
  faultOf: (username: string) => string | undefined;
};

/** Removes everything but letters, digits and "_". */
export const cleanUsername = (typed: string) => typed.replace(/\W/g, '');

const isAvailable = (username: string) => socialService.checkUsernameEmailAvailability({ username });

/** A user name that is being typed, and whether it is free. `known` was typed on an earlier visit. */
export function useFreeUsername({ clean, faultOf }: Rules, known?: string) {
  // Undefined until something is typed: an untouched field shows no error.
  const [typed, setTyped] = useState(known || undefined);
  const text = typed ?? '';
  const fault = typed === undefined ? undefined : faultOf(text);
  const { answer, isPending, hasFailed, retry } = useLookUp({
    text,
    isAsked: typed !== undefined && !fault,
    ask: isAvailable,
    delayMs: 500,
  });
  return {
    text,
    change(changed: string) {
      const allowed = clean(changed);
      if (allowed !== text) setTyped(allowed);
    },
    isChecking: isPending,
    isFree: answer?.isAvailable === true,
    message: fault ?? (answer?.isAvailable === false ? 'Username is already taken' : undefined),
    /** The check has failed. */
    hasFailed,
    retry,
  };
}
