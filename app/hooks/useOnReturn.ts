import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';

/** Runs when the user comes back to a screen, not when it opens: lists show what was changed meanwhile. */
export function useOnReturn(run: () => void): void {
  const navigation = useNavigation();
  const onReturn = useEffectEvent(run);
  useEffect(() => {
    let hasLeft = false;
    const stopBlur = navigation.addListener('blur', () => {
      hasLeft = true;
    });
    const stopFocus = navigation.addListener('focus', () => {
      if (hasLeft) onReturn();
    });
    return () => {
      stopBlur();
      stopFocus();
    };
  }, [navigation]);
}
