import { useNavigation, type NavigationAction } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';

const backActions = ['GO_BACK', 'POP'];

/** Doesn't take the way back from the screen while `isHeld` says so, but hands it to `ask`. */
export function useHeldBack(isHeld: () => boolean, ask: (wayOut: NavigationAction) => void): void {
  const navigation = useNavigation();
  const holds = useEffectEvent(isHeld);
  const askAbout = useEffectEvent(ask);

  useEffect(
    () =>
      navigation.addListener('beforeRemove', event => {
        const { action } = event.data;
        if (!backActions.includes(action.type) || !holds()) return;
        event.preventDefault();
        askAbout(action);
      }),
    [navigation],
  );
}
