import { useEffect, useEffectEvent, useId, useSyncExternalStore } from 'react';

import { createLiveValue } from '@/utils/liveValue';

const waiting = createLiveValue<string[]>([]);

/** Pop-ups that come by themselves show one after the other: true while it is this one's turn. `onTurn` is told once. */
export function useTurn(isWanted: boolean, onTurn?: () => void): boolean {
  const id = useId();
  useEffect(() => {
    if (!isWanted) return;
    waiting.set([...waiting.get(), id]);
    return () => waiting.set(waiting.get().filter(held => held !== id));
  }, [isWanted, id]);
  const [first] = useSyncExternalStore(waiting.subscribe, waiting.get);
  const isTurn = isWanted && first === id;
  const tell = useEffectEvent(() => onTurn?.());
  useEffect(() => {
    if (isTurn) tell();
  }, [isTurn]);
  return isTurn;
}
