import { useEffect, useState } from 'react';
import { Keyboard, Platform, TextInput, type View } from 'react-native';

import { useReveal } from '@/components/layout/ScrollingPage';

/**
 * Scrolls the page until a field of several lines stands above the keyboard. An iPhone does that by itself for a field of
 * one line; the others can scroll, too, and it moves their text instead of the page. Gives what the field calls.
 */
export function useRevealedField(isNeeded = false) {
  const reveal = useReveal();
  const [isInUse, setIsInUse] = useState(false);
  useEffect(() => {
    if (!isInUse) return;
    const revealField = () => reveal(TextInput.State.currentlyFocusedInput() as View | null);
    if (Keyboard.isVisible()) revealField();
    const opening = Keyboard.addListener('keyboardDidShow', revealField);
    return () => opening.remove();
  }, [isInUse, reveal]);
  return isNeeded && Platform.OS === 'ios' ? setIsInUse : undefined;
}
