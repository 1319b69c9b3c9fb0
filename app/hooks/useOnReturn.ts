import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';

import { createLiveValue } from '@/utils/liveValue';

const lateSaves = createLiveValue(0);

/** To be called when a save ends after its form was left: lists that are open by then load again. */
export const tellOfLateSave = () => lateSaves.set(lateSaves.get() + 1);

/**
 * Runs when the user comes back to a screen, not when it opens: a list then shows what was changed meanwhile. Also runs,
 * with `isLate`, when a save is answered whose form was left before.
 */
export function useOnReturn(run: (isLate: boolean) => void): void {
  const navigation = useNavigation();
  const onReturn = useEffectEvent(run);
  useEffect(() => {
    let hasLeft = false;
    const stopBlur = navigation.addListener('blur', () => {
      hasLeft = true;
    });
    const stopFocus = navigation.addListener('focus', () => {
      if (hasLeft) onReturn(false);
    });
    const stopSaves = lateSaves.subscribe(() => {
      if (navigation.isFocused()) onReturn(true);
    });
    return () => {
      stopBlur();
      stopFocus();
      stopSaves();
    };
  }, [navigation]);
}
