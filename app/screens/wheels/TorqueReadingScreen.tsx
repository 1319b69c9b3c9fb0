import type { ComponentProps } from 'react';

import { navigate, screens } from '@/navigation';
import type { TorquePosition } from '@/records/wheels';

import { toTorqueData } from './torqueReadings';
import { TorqueTyrePlanComponent } from './TorqueTyrePlanComponent';
import type { Reading } from './useReading';
import { WheelReadingScreen } from './WheelReadingScreen';

type Frame = ComponentProps<typeof WheelReadingScreen>;

type Props = Pick<Frame, 'title' | 'number' | 'lastOdometer' | 'plans'> & {
  reading: Reading<TorquePosition>;
  /** For a second reading: the wheels with the values of the first one. */
  first?: TorquePosition[];
  /** Resolves with false if something has to be mended first. */
  save: (
    torqueData: ReturnType<typeof toTorqueData>,
    about: Parameters<Frame['send']>[0],
  ) => Promise<boolean>;
};

/** The screen of one torque reading. */
export function TorqueReadingScreen({ reading, first, save, ...frame }: Props) {
  const { wheels, setWheels } = reading;
  return (
    <WheelReadingScreen
      {...frame}
      reading={reading}
      isDisabled={!wheels.some(({ status }) => status)}
      send={async about =>
        (await save(toTorqueData(wheels), about)) ? () => navigate(screens.mainStack) : undefined
      }
    >
      <TorqueTyrePlanComponent
        tyreReadings={wheels}
        number={frame.number}
        setReadings={setWheels}
        sTReadings={first}
      />
    </WheelReadingScreen>
  );
}
