import { useState } from 'react';

import type { WheelPlan } from '@/records/wheels';
import { reportServices } from '@/services/reportServices';
import { useAppSelector } from '@/store/hooks';

import { useAnswer } from './useAnswer';
import type { Choices } from './useChoices';
import { useOnReturn } from './useOnReturn';

const kinds = {
  vehicle: { stored: 'vehicleWheelPlans', load: reportServices.getVehicleWheelPlan },
  trailer: { stored: 'trailerWheelPlans', load: reportServices.getTrailerWheelPlan },
} as const;

/**
 * The wheel plans of vehicles or trailers. They are kept on the device, and loaded if there are none, or with `isFresh`
 * each time the screen opens.
 */
export function useWheelPlans(kind: keyof typeof kinds, isFresh = false): Choices<WheelPlan> {
  const { stored, load } = kinds[kind];
  const plans = useAppSelector(state => state.reports[stored]);
  const [isNeeded] = useState(isFresh || plans.length === 0);
  const { answer: _, ...state } = useAnswer(isNeeded, load);
  useOnReturn(() => {
    if (plans.length === 0) state.retry();
  });
  return { ...state, options: plans };
}
