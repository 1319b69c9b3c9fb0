import { useSyncExternalStore } from 'react';

function everyMinute(look: () => void) {
  const timer = setInterval(look, 60_000);
  return () => clearInterval(timer);
}

/** Goes on while it is shown: a phone that is woken in the morning must not say "just now" of last night. */
export const useEachMinute = <Value extends string | undefined>(read: () => Value) =>
  useSyncExternalStore(everyMinute, read);
