import { useNavigation, type NavigationAction } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { DiscardModal } from '@/components/dialogs/DiscardModal';

import { useHeldBack } from './useHeldBack';

type Ends<Draft> = {
  /** Where something else ends the screen, a refused token or a notification for another account: `keepUnsent`. */
  keep?: (draft: Draft) => void;
  /** After "Discard", where something of it is kept elsewhere. */
  forget?: () => void;
};

/**
 * Asks before the way back throws away what was entered. `entered` gives that, or false where there is nothing to lose.
 * Draw what this gives in the screen.
 */
export function useLeaveQuestion<Draft>(entered: () => Draft | false, { keep, forget }: Ends<Draft>) {
  const navigation = useNavigation();
  const [wayOut, setWayOut] = useState<NavigationAction>();
  const isDiscarded = useRef(false);
  useHeldBack(() => Boolean(entered()), setWayOut);

  const keepEntered = useEffectEvent(() => {
    const draft = !isDiscarded.current && entered();
    if (draft) keep?.(draft);
  });
  useEffect(() => () => keepEntered(), []);

  function discard() {
    isDiscarded.current = true;
    forget?.();
    if (wayOut) navigation.dispatch(wayOut);
  }
  return (
    <DiscardModal
      isVisible={wayOut !== undefined}
      setIsVisible={() => setWayOut(undefined)}
      onDiscard={discard}
    />
  );
}
