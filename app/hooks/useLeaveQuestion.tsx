import { useNavigation, type NavigationAction } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';

import { DiscardModal } from '@/components/dialogs/DiscardModal';

const backActions = ['GO_BACK', 'POP'];

/** Asks before the way back throws away what was entered. Draw what it gives in the screen. */
export function useLeaveQuestion(hasEntries: boolean) {
  const navigation = useNavigation();
  const [wayOut, setWayOut] = useState<NavigationAction>();
  const isAsked = useEffectEvent(() => hasEntries);

  useEffect(
    () =>
      navigation.addListener('beforeRemove', event => {
        const { action } = event.data;
        if (!backActions.includes(action.type) || !isAsked()) return;
        event.preventDefault();
        setWayOut(action);
      }),
    [navigation],
  );

  return (
    <DiscardModal
      isVisible={wayOut !== undefined}
      setIsVisible={() => setWayOut(undefined)}
      onDiscard={() => wayOut && navigation.dispatch(wayOut)}
    />
  );
}
