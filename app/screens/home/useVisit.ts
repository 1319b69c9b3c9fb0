import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';

import { followAppState } from '@/platform/appWindow';

/** Shorter than this, the user has only looked at something else. */
const longAbsenceMs = 5 * 60_000;

/**
 * Runs whenever the user comes to a home; what it gives runs when they leave. Phones keep an app for days: who comes back
 * to it after a while begins another visit, or they would look at yesterday's fleet.
 */
export function useVisit(visit: () => () => void): void {
  const isFocused = useIsFocused();
  const [returns, setReturns] = useState(0);

  useEffect(() => {
    let leftAt = Date.now();
    return followAppState(state => {
      if (state === 'background') leftAt = Date.now();
      else if (Date.now() - leftAt > longAbsenceMs) setReturns(count => count + 1);
    });
  }, []);

  useEffect(() => (isFocused ? visit() : undefined), [isFocused, returns, visit]);
}
