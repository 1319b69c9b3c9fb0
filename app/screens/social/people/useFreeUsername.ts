import { useState } from 'react';

import { useLookUp } from '@/hooks/useLookUp';
import { socialService } from '@/services/socialService';

const fewestLetters = 3;
export const mostLetters = 20;

export const tooShort = (username: string) =>
  username.length < fewestLetters ? `Username must be at least ${fewestLetters} characters long` : undefined;

type Rules = {
  /** Takes out what can't be in the name as it is typed. */
  clean: (typed: string) => string;
  /** Whether the name is worth asking about, or what is wrong with it. */
  faultOf: (username: string) => string | undefined;
};

/** No user name has other characters than letters, digits and "_". */
export const cleanUsername = (typed: string) => typed.replace(/\W/g, '');

const isAvailable = (username: string) => socialService.checkUsernameEmailAvailability({ username });

/** A user name as it is typed, and whether nobody has it yet. `known` was typed on an earlier visit. */
export function useFreeUsername({ clean, faultOf }: Rules, known?: string) {
  // Nothing is wrong with a field that nobody has typed into.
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
    /** Nobody knows whether it is free. */
    hasFailed,
    retry,
  };
}
