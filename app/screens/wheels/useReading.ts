import { useState } from 'react';

import { hasDriversHome } from '@/constants/userRoles';
import type { BegunReading, Target } from '@/navigation';
import type { WheelReading } from '@/records/wheels';
import { activeUser } from '@/store/selectors';
import { fileWork } from '@/store/slices/unfinishedSlice';
import { store } from '@/store/store';

type Options<Position> = {
  /** Registration of the vehicle or trailer. */
  vehicle?: string;
  /** The wheels before anything is entered. */
  blank: Position[];
  /** What the last start of the app has left. */
  begun?: BegunReading<Position>;
};

/**
 * The values of a wheel reading. From the first wheel on, the device keeps them for the driver until they are submitted or
 * given up: the driver's home opens `route` again with all of them. Other homes don't.
 */
export function useReading<Position extends WheelReading>(
  [name, params]: Target,
  { vehicle, blank, begun }: Options<Position>,
) {
  const [user] = useState(() => activeUser(store.getState()));
  const [entered, setEntered] = useState<BegunReading<Position>>(
    () => begun ?? { at: Date.now(), odometer: '' },
  );

  function file(held?: BegunReading<Position>) {
    if (!user || !hasDriversHome(user.role)) return;
    const reading = held && { begunAt: held.at, vehicle, route: [name, { ...params, begun: held }] as const };
    store.dispatch(fileWork({ driverId: user.id, reading }));
  }
  const forget = () => file(undefined);

  function enter(changes: Partial<BegunReading<Position>>) {
    const held = { ...entered, ...changes };
    setEntered(held);
    if (held.wheels) file(held);
  }

  return {
    wheels: entered.wheels ?? blank,
    setWheels: (wheels: Position[]) => enter({ wheels }),
    odometer: entered.odometer,
    setOdometer: (odometer: string) => enter({ odometer }),
    /** A wheel was read, which leaving would throw away. */
    isBegun: entered.wheels !== undefined,
    forget,
    /** What the queue has to know about the report. `takeBack` tells whether the form is still there. */
    about: (takeBack: () => boolean) => ({
      vehicle,
      whenQueued: forget,
      takeBack() {
        if (!takeBack()) return false;
        file(entered);
        return true;
      },
    }),
  };
}

export type Reading<Position extends WheelReading = WheelReading> = ReturnType<typeof useReading<Position>>;
