import { useState } from 'react';

import { reportServices } from '@/services/reportServices';
import { useAppSelector } from '@/store/hooks';

import { useAnswer } from './useAnswer';
import { useOnReturn } from './useOnReturn';

const kinds = {
  vehicle: { stored: 'vehicleWheelPlans', load: reportServices.getVehicleWheelPlan },
  trailer: { stored: 'trailerWheelPlans', load: reportServices.getTrailerWheelPlan },
} as const;

/**
 * The wheel plans of vehicles or trailers. They rest on the device and are asked for while there are none, or, when
 * they must be `isFresh`, at each opening.
 */
export function useWheelPlans(kind: keyof typeof kinds, isFresh = false) {
  const { stored, load } = kinds[kind];
  const plans = useAppSelector(state => state.reports[stored]);
  const [isNeeded] = useState(isFresh || plans.length === 0);
  const { isLoading, retry } = useAnswer(isNeeded, load);
  useOnReturn(() => {
    if (plans.length === 0) retry();
  });
  return { plans, isLoading: isLoading && plans.length === 0 };
}
