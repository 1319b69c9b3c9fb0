import { createContext, useEffect, useState } from 'react';
import { Platform } from 'react-native';

/** Whether the window around a field is in front, so that the field can open the keyboard by itself. */
export const CanOpenKeyboard = createContext(true);

/** Until then, the system may not yet have brought a window to the front that it reports as shown. */
const toFrontMs = 100;

/** For the content of a window: Android opens no keyboard for a field that asks for it before its window is in front. */
export function useWindowKeyboard(isOpen: boolean) {
  const mustWait = Platform.OS === 'android';
  const [isShown, setIsShown] = useState(false);
  const [isInFront, setIsInFront] = useState(false);
  useEffect(() => {
    if (!isOpen || !isShown) return;
    const timer = setTimeout(() => setIsInFront(true), toFrontMs);
    return () => {
      clearTimeout(timer);
      setIsShown(false);
      setIsInFront(false);
    };
  }, [isOpen, isShown]);
  return { canOpenKeyboard: !mustWait || isInFront, onShow: () => setIsShown(true) };
}
