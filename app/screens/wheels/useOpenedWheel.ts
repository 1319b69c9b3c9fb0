import { useState } from 'react';

import { sameId, upsertById, type Id } from '@/records/common';
import type { WheelReading } from '@/records/wheels';

/** Title of a wheel's form. */
export const readingsTitle = (number?: string) => (number ? `Readings (${number})` : 'Readings');

/** The wheel whose form is open. What is read of it goes back into the list. */
export function useOpenedWheel<Position extends WheelReading>(
  readings: Position[],
  setReadings?: (readings: Position[]) => void,
) {
  const [opened, setOpened] = useState<Id>();
  const index = readings.findIndex(({ id }) => sameId(id, opened));
  const close = () => setOpened(undefined);

  function onChangeValue(entry: Position) {
    setReadings?.(upsertById(readings, entry));
    close();
  }

  return {
    position: readings[index] as Position | undefined,
    /** The wheel before it in the plan. */
    before: readings[index - 1] as Position | undefined,
    open: ({ id }: Position) => setOpened(id),
    close,
    onChangeValue,
  };
}
