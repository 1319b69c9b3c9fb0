import { useState } from 'react';

/** State that the widget changes by itself, until the caller hands in another value, which replaces it. */
export function useFollowingState<T>(value: T) {
  const [state, setState] = useState(value);
  const [followed, setFollowed] = useState(value);
  if (!Object.is(value, followed)) {
    setFollowed(value);
    setState(value);
  }
  return [state, setState] as const;
}
