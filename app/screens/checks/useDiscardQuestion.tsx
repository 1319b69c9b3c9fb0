import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';

import { screens } from '@/navigation';

import { DiscardErrorModal } from './DiscardErrorModal';

const { odoMeterReadingForm, adBlueFuelLevel } = screens.main.driverChecks;

/** Coming back to one of these leaves the draft as it is. */
const earlierSteps: string[] = [odoMeterReadingForm, adBlueFuelLevel];

const backActions = ['GO_BACK', 'POP'];

/**
 * Asks before a check is thrown away: when the screen wants to, and where the way back would empty the draft.
 * Draw `question` in the screen.
 */
export function useDiscardQuestion(hasAnswers = true) {
  const navigation = useNavigation();
  const [isAsking, setIsAsking] = useState(false);
  const isBegun = useEffectEvent(() => hasAnswers);

  useEffect(
    () =>
      navigation.addListener('beforeRemove', event => {
        const { routes, index = 0 } = navigation.getState() ?? { routes: [] };
        const isBack = backActions.includes(event.data.action.type);
        if (!isBack || !isBegun() || earlierSteps.includes(routes[index - 1]?.name)) return;
        event.preventDefault();
        setIsAsking(true);
      }),
    [navigation],
  );

  return {
    ask: () => setIsAsking(true),
    question: <DiscardErrorModal isVisible={isAsking} setIsVisible={setIsAsking} />,
  };
}
