import { useCallback, useInsertionEffect, useRef } from 'react';

/** One function for the life of a component, always with the latest values: for memoised children and late answers. */
export function useStableCallback<Args extends unknown[], Result>(
  callback: (...args: Args) => Result,
): (...args: Args) => Result {
  const latest = useRef(callback);
  useInsertionEffect(() => {
    latest.current = callback;
  }, [callback]);
  return useCallback((...args) => latest.current(...args), []);
}
