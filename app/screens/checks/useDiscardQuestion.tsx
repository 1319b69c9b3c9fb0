import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';

import { useHeldBack } from '@/hooks/useHeldBack';
import { screens } from '@/navigation';
import { useAppSelector } from '@/store/hooks';

import { DiscardErrorModal } from './DiscardErrorModal';
import { isLinkedForm } from './openForm';

const { odoMeterReadingForm, adBlueFuelLevel } = screens.main.driverChecks;

/** Coming back to one of these leaves the draft as it is. */
const earlierSteps: string[] = [odoMeterReadingForm, adBlueFuelLevel];

/**
 * Asks before a check is thrown away: when the screen wants to, and where the way back would empty the draft.
 * Draw `question` in the screen.
 */
export function useDiscardQuestion(hasAnswers = true) {
  const navigation = useNavigation();
  const [isAsking, setIsAsking] = useState(false);
  const isLinked = useAppSelector(isLinkedForm);

  /** For the screen in front: whether one of the earlier steps lies below it. */
  function isAboveStep(): boolean {
    const { routes, index = 0 } = navigation.getState() ?? { routes: [] };
    return earlierSteps.includes(routes[index - 1]?.name);
  }
  // A linked form took its readings over from a report that is submitted: they can't be changed any more.
  useHeldBack(
    () => hasAnswers && (isLinked || !isAboveStep()),
    () => setIsAsking(true),
  );

  return {
    isAboveStep,
    ask: () => setIsAsking(true),
    question: <DiscardErrorModal isVisible={isAsking} setIsVisible={setIsAsking} />,
  };
}
