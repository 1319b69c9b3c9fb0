import { createContext, useContext, useLayoutEffect, useMemo, useRef, useState } from 'react';
import { Platform } from 'react-native';

import { createLiveValue } from '@/utils/liveValue';

/** The windows that an iPhone shows or is taking away. */
const present = createLiveValue<object[]>([]);

/** Those that a component stands in. */
export const WindowsAround = createContext<object[]>([]);

/** A window that was taken away while it was open may never say that it is gone. */
const longestExitMs = 1000;

/** Gives what ends it. */
function beginExit(leaving: object) {
  const end = () => {
    clearTimeout(timer);
    present.set(present.get().filter(other => other !== leaving));
  };
  const timer = setTimeout(end, longestExitMs);
  return end;
}

/**
 * Settles once no window is open or closing, for what the system shows itself. Closed under it, a window would stay on an
 * iPhone for good.
 */
export const windowsAreGone = () =>
  new Promise<void>(resolve => {
    const look = () => {
      if (present.get().length > 0) return;
      stopLooking();
      resolve();
    };
    const stopLooking = present.subscribe(look);
    look();
  });

/**
 * An iPhone shows a window only over those that it is drawn in, and none while another closes. Any other it refuses, for
 * good. So each waits for its turn there; elsewhere it has it at once.
 */
export function useWindowTurn(isWanted: boolean) {
  const mustWait = Platform.OS === 'ios';
  const [hasTurn, setHasTurn] = useState(!mustWait);
  const [self] = useState(() => ({}));
  const around = useContext(WindowsAround);
  const endExit = useRef<() => void>(undefined);

  useLayoutEffect(() => {
    if (!isWanted || !mustWait) return;
    let isShown = false;
    const showInTurn = () => {
      if (isShown || present.get().some(other => !around.includes(other))) return;
      isShown = true;
      setHasTurn(true);
      present.set([...present.get(), self]);
    };
    showInTurn();
    const stopWaiting = present.subscribe(showInTurn);
    return () => {
      stopWaiting();
      setHasTurn(false);
      if (isShown) endExit.current = beginExit(self);
    };
  }, [isWanted, mustWait, around, self]);

  return {
    isOpen: isWanted && hasTurn,
    /** The system has taken it away. */
    onGone: () => endExit.current?.(),
    /** For `WindowsAround`, around what the window holds. */
    aroundContent: useMemo(() => [...around, self], [around, self]),
  };
}
