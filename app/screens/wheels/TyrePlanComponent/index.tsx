import { PageModal } from '@/components/dialogs/PageModal';
import type { TyrePlace } from '@/services/driverChecksService';
import type { Id } from '@/records/common';
import type { TyreReading, WheelReading } from '@/records/wheels';

import { AxleGrid, type TyreNotes } from '../AxleGrid';
import { readingsTitle, useOpenedWheel } from '../useOpenedWheel';
import { isTwin } from '../wheelReadings';
import { TyreDoubleWheelPlan } from './TyreDoubleWheelPlan';
import { isFilled, wantedTyres } from './tyreRules';
import { TyreSingleWheelPlan } from './TyreSingleWheelPlan';

type Props = {
  tyreReadings?: WheelReading[];
  /** Called after each wheel, with the whole list. */
  setReadings?: (readings: WheelReading[]) => void;
  /** The plan can only be looked at. */
  isDisabledPlanSelection?: boolean;
  vehicleId?: Id;
  /** Number of the vehicle or trailer. */
  vehicleNumber?: string;
};

const tyreAt = (position: WheelReading, place: TyrePlace): TyreReading =>
  ({ single: position, inner: position.innerWheel, outer: position.outerWheel })[place];

const nextToAxle = {
  above: ['pressure', 'height', 'width', 'load_rating', 'speed_rating', 'thread_depth', 'age'],
  beside: ['diameter', 'tyre_changed'],
} as const;
const outside = { above: ['tyre_changed', 'thread_depth', 'age', 'pressure'] } as const;

const labels = (position: WheelReading, place: TyrePlace): TyreNotes => ({
  item: tyreAt(position, place),
  ...(place === 'outer' ? outside : nextToAxle),
});

/** The tyres of a vehicle or trailer with what was read of them. A tap on a wheel opens its form. */
export function TyrePlanComponent({
  tyreReadings = [],
  setReadings,
  isDisabledPlanSelection = false,
  vehicleId,
  vehicleNumber,
}: Props) {
  const { position, before, open, close, onChangeValue } = useOpenedWheel(tyreReadings, setReadings);
  const wanted = wantedTyres(tyreReadings);
  const isRead = (held: WheelReading, place: TyrePlace) => isFilled(tyreAt(held, place).thread_depth);
  const Form = isTwin(position) ? TyreDoubleWheelPlan : TyreSingleWheelPlan;

  return (
    <>
      <AxleGrid
        positions={tyreReadings}
        isBlack={isRead}
        isDue={(held, place) => !isRead(held, place) || wanted.includes(tyreAt(held, place))}
        labels={labels}
        onPress={isDisabledPlanSelection ? undefined : open}
      />
      {position && (
        <PageModal title={readingsTitle(vehicleNumber)} onClose={close} hasCross>
          <Form stored={position} before={before} vehicleId={vehicleId} onSave={onChangeValue} />
        </PageModal>
      )}
    </>
  );
}
