import { useAnswer } from '@/hooks/useAnswer';
import { useWindowState } from '@/hooks/useWindowState';
import { driverChecksService, type TyrePlace } from '@/services/driverChecksService';
import type { Id } from '@/records/common';
import type { TyreReading, TyreValues, WheelReading } from '@/records/wheels';

/** The properties of a wheel's form. */
export type PositionForm = {
  /** The wheel as it was stored before. */
  stored: WheelReading;
  /** The wheel before it in the plan. */
  before?: WheelReading;
  /** Absent for trailers, which therefore have no last values. */
  vehicleId?: Id;
  onSave: (position: WheelReading) => void;
};

/** What is entered about one tyre, and its last saved values. */
export function useTyreEntry({ stored, vehicleId }: PositionForm, place: TyrePlace) {
  const [entered, setEntered] = useWindowState<TyreReading>(place, {});
  const { answer, isLoading } = useAnswer(vehicleId, () =>
    driverChecksService.getVehicleLastPlan(vehicleId, stored.id, place),
  );
  const saved = (answer?.status === 200 && answer.data) || {};
  const last: TyreValues = Object.fromEntries(
    Object.entries(saved).flatMap(([name, value]) => (value == null ? [] : [[name, String(value)]])),
  );
  const onChange = (changes: TyreReading) => setEntered(held => ({ ...held, ...changes }));
  return { entered, last, isLoading, onChange };
}
