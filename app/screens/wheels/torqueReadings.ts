import { sameId, type Id } from '@/records/common';
import type { SavedTorqueReadings } from '@/records/reports';
import type { TorquePosition, TyreValues, WheelPlanSetup } from '@/records/wheels';

import { buildPositions } from './wheelReadings';

/** The wheels of a plan for a first reading, or with `oldValues` for a second one. */
export const buildTorquePositions = (
  setup: readonly WheelPlanSetup[] | null | undefined,
  { savedAs, first }: { savedAs?: { wheel_plan_setup_id: Id }[]; first?: SavedTorqueReadings },
): TorquePosition[] =>
  buildPositions(setup, ({ id }, index) => {
    const reading = first?.find(({ wheel_plan_setup_id }) => sameId(wheel_plan_setup_id, id));
    return {
      wheel_plan_setup_id: savedAs?.[index]?.wheel_plan_setup_id ?? id,
      ...(reading && { torque_reading: Number(reading.torque_reading) }),
    };
  });

const textOf = (value: TyreValues[keyof TyreValues]) => (value ? String(value) : null);

/** The wheels that were read this time, as they are sent. */
export const toTorqueData = (positions: readonly TorquePosition[]) =>
  positions
    .filter(({ status }) => status)
    .map(position => ({
      diameter: textOf(position.diameter),
      height: textOf(position.height),
      is_tyre_changed: position.is_tyre_changed === true,
      load_rating: textOf(position.load_rating),
      speed_rating: textOf(position.speed_rating),
      torque_reading: position.torque_reading,
      wheel_plan_setup_id: Number(position.wheel_plan_setup_id),
      width: textOf(position.width),
    }));
