import type { CheckForm, CheckQuestion } from '@/records/checks';
import { sameId, type Id } from '@/records/common';

/** The questions of a form that are asked for a vehicle, in the order of the form. */
export const filterQuestionsByVehicleId = (
  { questions }: Pick<CheckForm, 'questions'>,
  vehicleId: Id,
): CheckQuestion[] =>
  (questions ?? []).filter(
    ({ additional, vehicles }) =>
      additional === 0 || (additional === 1 && vehicles?.some(id => sameId(id, vehicleId))),
  );
