import { useState } from 'react';

import { updateInPlace, usePagedList, type JoinRows } from '@/hooks/usePagedList';
import type { CheckForm } from '@/records/checks';
import { sameId, type Id } from '@/records/common';
import { driverChecksService } from '@/services/driverChecksService';
import { useAppSelector } from '@/store/hooks';
import type { VehicleForms } from '@/store/slices/vehicleCheckSlice';
import { store } from '@/store/store';

const isAmong = (forms: CheckForm[], { id }: CheckForm) => forms.some(form => sameId(form.id, id));

function formsOnDevice(vehicleId: Id): CheckForm[] {
  const [latest] = store.getState().vehicleChecks.vehicleForms;
  return latest && sameId(latest.vehicle_id, vehicleId) ? latest.forms : [];
}

/** A check by a form that the office has replaced would be refused once it is done: such a form goes. */
const joinPresent: JoinRows<CheckForm> = (held, answered, idOf) =>
  updateInPlace(
    held.filter(form => isAmong(answered, form)),
    answered,
    idOf,
  );

/**
 * The check forms of a vehicle: first those on the device, then the present ones. If the device has none of this vehicle,
 * it shows those of the last one, the `lender`, until the answer comes. `gone` counts the forms that have left the list.
 */
export function useCheckForms(vehicleId: Id) {
  const [known] = useState(() => formsOnDevice(vehicleId));
  const own = usePagedList<CheckForm>({
    onDevice: () => known,
    join: { load: joinPresent },
    async load() {
      const { data } = await driverChecksService.getVehicleCheckForms(vehicleId);
      return { rows: data?.forms ?? formsOnDevice(vehicleId) };
    },
  });
  const gone = known.filter(form => !isAmong(own.rows, form)).length;

  const latest: VehicleForms | undefined = useAppSelector(state => state.vehicleChecks.vehicleForms[0]);
  const isLent =
    own.rows.length === 0 && latest && latest.forms.length > 0 && !sameId(latest.vehicle_id, vehicleId);
  return isLent
    ? { forms: { ...own, rows: latest.forms }, lender: latest.vehicle_number, gone }
    : { forms: own, lender: undefined, gone };
}
