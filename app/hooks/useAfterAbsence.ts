import { useEffect, useEffectEvent } from 'react';

import { followAppState } from '@/platform/appWindow';

/** Shorter than this, the user has only looked at something else. */
const longAbsenceMs = 5 * 60_000;

/** Runs when the user is back in the app after a while: phones keep it for days, and it would show what was yesterday. */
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
