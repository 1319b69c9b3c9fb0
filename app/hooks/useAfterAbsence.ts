import { useEffect, useEffectEvent } from 'react';

import { followAppState } from '@/platform/appWindow';

/** After a shorter absence, the user has only looked at something else. */
const longAbsenceMs = 5 * 60_000;

/**
 * Runs when the user is back in the app after a while. Phones keep an app open for days: it would still show yesterday's
 * state.
 */
export function useAfterAbsence(run: () => void): void {
  const onBack = useEffectEvent(run);
  useEffect(() => {
    let leftAt = Date.now();
    return followAppState(state => {
      if (state === 'background') leftAt = Date.now();
      else if (Date.now() - leftAt > longAbsenceMs) onBack();
    });
  }, []);
}
