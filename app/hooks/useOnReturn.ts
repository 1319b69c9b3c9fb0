import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';

import { createLiveValue } from '@/utils/liveValue';

import { useAfterAbsence } from './useAfterAbsence';

const lateSaves = createLiveValue(0);

/** To be called when a save ends after its form was left: lists that are open by then load again. */
export const tellOfLateSave = () => lateSaves.set(lateSaves.get() + 1);

/** From another screen, or after a while from outside the app. `save`: nobody was away, but a save came late. */
export type ReturnFrom = 'screen' | 'outside' | 'save';

/**
 * Runs when the user comes back to a screen, not when it opens: a list then shows what was changed meanwhile, or has
 * become due. Also runs when a save is answered whose form was left before.
 */
export function useOnReturn(run: (from: ReturnFrom) => void): void {
  const navigation = useNavigation();
  const onReturn = useEffectEvent(run);
  useEffect(() => {
    let hasLeft = false;
    const stopBlur = navigation.addListener('blur', () => {
      hasLeft = true;
    });
    const stopFocus = navigation.addListener('focus', () => {
      if (hasLeft) onReturn('screen');
    });
    const stopSaves = lateSaves.subscribe(() => {
      if (navigation.isFocused()) onReturn('save');
    });
    return () => {
      stopBlur();
      stopFocus();
      stopSaves();
    };
  }, [navigation]);
  // The screens below this one will have their return when it closes.
  useAfterAbsence(() => navigation.isFocused() && run('outside'));
}
