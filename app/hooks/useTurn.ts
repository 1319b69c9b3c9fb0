import { useEffect, useEffectEvent, useId, useSyncExternalStore } from 'react';

import { createLiveValue } from '@/utils/liveValue';

const waiting = createLiveValue<string[]>([]);

/**
 * For pop-ups that open by themselves: they show one after the other, and this tells whether it is this one's turn.
 * `onTurn` runs once when it begins.
 */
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
