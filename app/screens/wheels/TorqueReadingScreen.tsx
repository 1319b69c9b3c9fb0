import { useState, type ComponentProps } from 'react';

import { navigate, screens } from '@/navigation';
import type { TorquePosition } from '@/records/wheels';

import { toTorqueData } from './torqueReadings';
import { TorqueTyrePlanComponent } from './TorqueTyrePlanComponent';
import { WheelReadingScreen } from './WheelReadingScreen';

type Props = Pick<ComponentProps<typeof WheelReadingScreen>, 'title' | 'number' | 'odometer' | 'plans'> & {
  /** The wheels before anything is entered. */
  positions: TorquePosition[];
  /** They hold the values of a first reading, which this one repeats. */
  isSecond: boolean;
  /** Resolves with false where something has to be mended first. */
  save: (torqueData: ReturnType<typeof toTorqueData>, takeBack: () => boolean) => Promise<boolean>;
};

/** One torque reading of the wheel nuts. */
export function TorqueReadingScreen({ positions, isSecond, save, ...frame }: Props) {
  const [entered, setEntered] = useState<TorquePosition[]>();
  const readings = entered ?? positions;
  const isOdometerRead = !frame.odometer || frame.odometer.value !== '';

  async function send(takeBack: () => boolean) {
    if (await save(toTorqueData(readings), takeBack)) return () => navigate(screens.mainStack);
  }

  return (
    <WheelReadingScreen
      {...frame}
      hasPlan={readings.length > 0}
      isBegun={entered !== undefined}
      isDisabled={!isOdometerRead || !readings.some(({ status }) => status)}
      send={send}
    >
      <TorqueTyrePlanComponent
        tyreReadings={readings}
        number={frame.number}
        setReadings={setEntered}
        sTReadings={isSecond ? positions : undefined}
      />
    </WheelReadingScreen>
  );
}
