import { openPopup } from '@/platform/toasts';
import type { WheelReading } from '@/records/wheels';

import { wantedTyres } from './TyrePlanComponent/tyreRules';

/** Whether the tyres that steer were read; without them, no tyre check is sent. */
export function acceptFirstAxle(readings: readonly WheelReading[]): boolean {
  const isRead = wantedTyres(readings).length === 0;
  if (!isRead)
    openPopup({
      title: 'Values Required',
      description:
        "It appears that you have not provided the thread depth and age of the first axle's tyres This information is important for ensuring safety and proper maintenance",
    });
  return isRead;
}
