import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';

import { useAfterAbsence } from '@/hooks/useAfterAbsence';

/**
 * Runs whenever the user comes to a home; what it gives runs when they leave. Who comes back to the app after a while begins
 * another visit, too.
 */
export function useVisit(visit: () => () => void): void {
  const isFocused = useIsFocused();
  const [returns, setReturns] = useState(0);
  useAfterAbsence(() => setReturns(count => count + 1));
  useEffect(() => (isFocused ? visit() : undefined), [isFocused, returns, visit]);
}
