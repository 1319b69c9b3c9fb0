import { useSyncExternalStore } from 'react';

function everyMinute(look: () => void) {
  const timer = setInterval(look, 60_000);
  return () => clearInterval(timer);
}

/** Reads a value anew each minute: a phone that wakes in the morning must not say "just now" of last night. */
export const useEachMinute = <Value extends string | undefined>(read: () => Value) =>
  useSyncExternalStore(everyMinute, read);
