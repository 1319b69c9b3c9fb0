import { useNavigation, type NavigationAction } from '@react-navigation/native';
import { useState } from 'react';

import { DiscardModal } from '@/components/dialogs/DiscardModal';

import { useHeldBack } from './useHeldBack';

/**
 * Asks before the way back throws away what was entered. `onDiscard` does so where something of it is kept elsewhere. Draw
 * what it gives in the screen.
 */
export function useLeaveQuestion(hasEntries: boolean, onDiscard?: () => void) {
  const navigation = useNavigation();
  const [wayOut, setWayOut] = useState<NavigationAction>();
  useHeldBack(() => hasEntries, setWayOut);

  return (
    <DiscardModal
      isVisible={wayOut !== undefined}
      setIsVisible={() => setWayOut(undefined)}
      onDiscard={() => {
        onDiscard?.();
        if (wayOut) navigation.dispatch(wayOut);
      }}
    />
  );
}
