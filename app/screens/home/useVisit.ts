import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';

import { useAfterAbsence } from '@/hooks/useAfterAbsence';

/**
 * Runs `visit` whenever the user comes to a home, also when they return to the app after a while. The function that it
 * gives runs when they leave.
 */
export function useVisit(visit: () => () => void): void {
  const isFocused = useIsFocused();
  const [returns, setReturns] = useState(0);
  useAfterAbsence(() => setReturns(count => count + 1));
  const begin = useEffectEvent(visit);
  useEffect(() => (isFocused ? begin() : undefined), [isFocused, returns]);
}
