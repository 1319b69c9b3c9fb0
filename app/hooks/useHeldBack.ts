import { useNavigation, type NavigationAction } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';

const backActions = ['GO_BACK', 'POP'];

/** While `isHeld` says so, "back" doesn't leave the screen: `ask` gets the action instead, and may dispatch it later. */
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
