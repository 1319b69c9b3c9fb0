import { useCallback, useContext, useState, useSyncExternalStore, type SetStateAction } from 'react';

import { WindowMemoryContext } from '@/platform/screenWindows';
import { createLiveValue, type LiveValue } from '@/utils/liveValue';

/**
 * `useState` for what is entered into a window: it stays while the window is hidden behind a tapped notification. `name`
 * tells it apart from the window's other states.
 */
export function useWindowState<Value>(name: string, initial: Value) {
  const memory = useContext(WindowMemoryContext);
  const [live] = useState(() => {
    const held = memory?.get(name) as LiveValue<Value> | undefined;
    const value = held ?? createLiveValue(initial);
    memory?.set(name, value as LiveValue<unknown>);
    return value;
  });
  const value = useSyncExternalStore(live.subscribe, live.get);
  const change = useCallback(
    (next: SetStateAction<Value>) => live.set(next instanceof Function ? next(live.get()) : next),
    [live],
  );
  return [value, change] as const;
}
