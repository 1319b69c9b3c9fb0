import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';

import { screens } from '@/navigation';

const { odoMeterReadingForm, adBlueFuelLevel } = screens.main.driverChecks;

/** Coming back to one of these leaves the draft as it is. */
const earlierSteps: string[] = [odoMeterReadingForm, adBlueFuelLevel];

const backActions = ['GO_BACK', 'POP'];

/** The system's back action leads to the step before. Where that would empty the draft, the driver is asked first. */
export function useBackGuard(askToDiscard: () => void): void {
  const navigation = useNavigation();
  const ask = useEffectEvent(askToDiscard);

  useEffect(
    () =>
      navigation.addListener('beforeRemove', event => {
        const { routes, index = 0 } = navigation.getState() ?? { routes: [] };
        const isBack = backActions.includes(event.data.action.type);
        if (!isBack || earlierSteps.includes(routes[index - 1]?.name)) return;
        event.preventDefault();
        ask();
      }),
    [navigation],
  );
}
