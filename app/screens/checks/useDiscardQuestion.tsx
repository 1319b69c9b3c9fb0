import { useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';

import { useHeldBack } from '@/hooks/useHeldBack';
import { endOldCheck, screens } from '@/navigation';
import { followAppState } from '@/platform/appWindow';
import { useAppSelector } from '@/store/hooks';

import { DiscardErrorModal } from './DiscardErrorModal';
import { isLinkedForm } from './openForm';

const { odoMeterReadingForm, adBlueFuelLevel } = screens.main.driverChecks;

/** Going back to one of these steps keeps the draft. */
const earlierSteps: string[] = [odoMeterReadingForm, adBlueFuelLevel];

/**
 * Asks before a check is thrown away: when the screen calls `ask`, and when "back" would empty the draft. Draw `question`
 * in the screen. Ends a check whose phone has lain open overnight, at whichever step.
 */
export function useDiscardQuestion(hasAnswers = true) {
  const navigation = useNavigation();
  const [isAsking, setIsAsking] = useState(false);
  const isLinked = useAppSelector(isLinkedForm);

  useEffect(() => {
    endOldCheck();
    return followAppState(state => void (state === 'active' && endOldCheck()));
  }, []);

  /** Whether an earlier step lies below the screen in front. */
  function isAboveStep(): boolean {
    const { routes, index = 0 } = navigation.getState() ?? { routes: [] };
    return earlierSteps.includes(routes[index - 1]?.name);
  }
  // A linked form has its readings from a report that is submitted: it is too late to change them.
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
