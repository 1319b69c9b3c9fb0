import { useAnswer } from '@/hooks/useAnswer';
import { useWindowState } from '@/hooks/useWindowState';
import { driverChecksService, type TyrePlace } from '@/services/driverChecksService';
import type { Id } from '@/records/common';
import type { TyreReading, TyreValues, WheelReading } from '@/records/wheels';

/** What the form of a wheel position gets. */
export type PositionForm = {
  /** As it was stored before. */
  stored: WheelReading;
  /** The position before it in the plan. */
  before?: WheelReading;
  /** Trailers have none, and so no last values. */
  vehicleId?: Id;
  onSave: (position: WheelReading) => void;
};

/** What is entered of one tyre, and what was saved for it last. */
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
