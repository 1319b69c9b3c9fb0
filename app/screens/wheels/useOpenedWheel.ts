import { useState } from 'react';

import { sameId, upsertById, type Id } from '@/records/common';
import type { WheelReading } from '@/records/wheels';

/** Names the form of a wheel by its vehicle or trailer. */
export const readingsTitle = (number?: string) => (number ? `Readings (${number})` : 'Readings');

/** The wheel of a plan whose form is open. What was read of it goes back into the whole list. */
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
    /** The one before it in the plan. */
    before: readings[index - 1] as Position | undefined,
    open: ({ id }: Position) => setOpened(id),
    close,
    onChangeValue,
  };
}
