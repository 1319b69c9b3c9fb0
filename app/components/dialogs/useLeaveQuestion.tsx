import { useNavigation, type NavigationAction } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { useHeldBack } from '@/hooks/useHeldBack';

import { DiscardModal } from './DiscardModal';

type Ends<Draft> = {
  /**
   * Called with what was entered when something else ends the screen, such as a refused token or a notification for
   * another account. Usually `keepUnsent`.
   */
  keep?: (draft: Draft) => void;
  /** Called after "Discard", for whatever of it is kept elsewhere. */
  forget?: () => void;
};

/**
 * Asks before "back" throws away what was entered. `entered` gives that, or false if there is nothing to lose. Draw what
 * this hook gives in the screen.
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
