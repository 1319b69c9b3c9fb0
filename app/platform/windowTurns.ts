import { createContext, useContext, useLayoutEffect, useMemo, useRef, useState } from 'react';
import { Platform } from 'react-native';

import { createLiveValue } from '@/utils/liveValue';

/** The windows that are open or closing, on iPhones. */
const present = createLiveValue<object[]>([]);

/** The windows in which a component stands. */
export const WindowsAround = createContext<object[]>([]);

/** If a window was removed while it was open, the system may never report that it is gone. */
const longestExitMs = 1000;

/** Counts a window as closing until the function that this gives is called, or a second has passed. */
function beginExit(leaving: object) {
  const end = () => {
    clearTimeout(timer);
    present.set(present.get().filter(other => other !== leaving));
  };
  const timer = setTimeout(end, longestExitMs);
  return end;
}

/**
 * Settles once no window is open or closing. To be called before the system shows a window of its own: an iPhone could
 * never close the one below.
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
 * On an iPhone a window opens only above those that it is drawn in, and never while another one closes; otherwise it is
 * refused for good. So each waits for its turn. Elsewhere it opens at once.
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
    /** The system has removed the window. */
    onGone: () => endExit.current?.(),
    /** The value of `WindowsAround` for the window's content. */
    aroundContent: useMemo(() => [...around, self], [around, self]),
  };
}
