import type { TorquePosition } from '@/records/wheels';

import { noticesOf, type Notice } from '../notices';

const least = 100;
const most = 1000;

/** Judges a torque in newton metres: a wheel with loose nuts comes off, and nuts that are too tight break their studs. */
export function checkTorque(
  { position, torque_reading = 0 }: TorquePosition,
  before?: TorquePosition,
): Notice[] {
  const left = position === 'right' ? before?.torque_reading : undefined;
  return noticesOf([
    [torque_reading < least, 'Torque readings cannot be less then 100 Nm', 'stops'],
    [torque_reading > most, 'Torque reading can not be greater then 1000Nm!', 'stops'],
    [Boolean(left) && Number(left) < least, 'Torque reading cannot be less then 100 Nm'],
  ]);
}
