import { useState } from 'react';

import { useLookUp } from '@/hooks/useLookUp';
import { socialService } from '@/services/socialService';

export const mostLetters = 20;

function faultOf(username: string): string | undefined {
  if (/^[^a-z]/.test(username)) return 'Username must start with a lowercase letter';
  if (username.length < 3) return 'Username must be at least 3 characters long';
  return undefined;
}

const isAvailable = (username: string) => socialService.checkUsernameEmailAvailability({ username });

/** A user name as it is typed, and whether nobody has it yet. */
export function useFreeUsername() {
  // Nothing is wrong with a field that nobody has typed into.
  const [typed, setTyped] = useState<string>();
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
    /** Other characters than letters, digits and "_" disappear at once. */
    change(changed: string) {
      const allowed = changed.replace(/\W/g, '');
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
