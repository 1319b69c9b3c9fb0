import { PageModal } from '@/components/dialogs/PageModal';
import { openPopup } from '@/platform/toasts';
import type { TorquePosition } from '@/records/wheels';

import { AxleGrid, type TyreNotes } from '../AxleGrid';
import type { LabelField } from '../TyreLabels';
import { readingsTitle, useOpenedWheel } from '../useOpenedWheel';
import { TorqueTyreSingleWheelPlan } from './TorqueTyreSingleWheelPlan';

type Props = {
  tyreReadings: TorquePosition[];
  /** Called after each wheel, with the whole list. */
  setReadings: (readings: TorquePosition[]) => void;
  /** For a second reading: the wheels with the values of the first one. */
  sTReadings?: TorquePosition[];
  /** Number of the vehicle or trailer. */
  number?: string;
};

const sizes: LabelField[] = ['height', 'width', 'load_rating', 'speed_rating'];
const beside: LabelField[] = ['diameter', 'is_tyre_changed'];
const above = {
  left: [...sizes, 'torque_reading'],
  right: ['torque_reading', ...sizes],
} satisfies Record<string, LabelField[]>;

/** The wheels of a vehicle or trailer with their torque. A tap on a wheel opens its form. */
export function TorqueTyrePlanComponent({ tyreReadings, setReadings, sTReadings = [], number }: Props) {
  const { position, before, close, onChangeValue, ...wheel } = useOpenedWheel(tyreReadings, setReadings);
  const isSecond = sTReadings.some(({ torque_reading }) => torque_reading);

  /** Nothing for a wheel that still has the value of the first reading, so that others stand out. */
  function labels(held: TorquePosition): TyreNotes | undefined {
    const first = sTReadings.find(({ id }) => id === held.id);
    if (held.torque_reading === first?.torque_reading) return undefined;
    return { item: held, above: above[held.position], beside };
  }

  function open(held: TorquePosition) {
    if (isSecond && !held.torque_reading) openPopup({ description: 'Not allowed in second torque reading' });
    else wheel.open(held);
  }

  return (
    <>
      <AxleGrid
        positions={tyreReadings}
        isBlack={({ torque_reading }) => Boolean(torque_reading)}
        labels={(held, place) => (place === 'outer' ? undefined : labels(held))}
        isDue={({ status, torque_reading }) => !status && (!isSecond || Boolean(torque_reading))}
        onPress={open}
      />
      {position && (
        <PageModal title={readingsTitle(number)} onClose={close} hasCross>
          <TorqueTyreSingleWheelPlan stored={position} before={before} onSave={onChangeValue} />
        </PageModal>
      )}
    </>
  );
}
