import type { ReactElement } from 'react';

import { CheckTypeDropdown } from '@/components/inputs/CheckTypeDropdown';
import { DriverPicker, TrailerPicker, VehiclePicker } from '@/components/inputs/recordPickers';
import {
  useCheckTypeChoices,
  useDriverChoices,
  useTrailerChoices,
  useVehicleChoices,
} from '@/hooks/recordChoices';
import { useAppSelector } from '@/store/hooks';
import type { TrailerRecord } from '@/records/trailer';
import { activeCompany } from '@/store/selectors';
import { containsText } from '@/utils/containsText';

import type { ReportFilterSet } from './reportFilterSet';

/** `trailer` filters by the trailer's id, `trailerNo` by its registration: lists differ. */
export type PickerName = 'driver' | 'vehicle' | 'trailer' | 'trailerNo' | 'checkType' | 'reportType';

const reportTypes = [
  { id: '1', name: 'Defect Report' },
  { id: '2', name: 'Non Defect Report' },
  { id: '3', name: 'Both' },
];

const look = { width: 80, height: 5 };

const byName = {
  ...look,
  isSearch: true,
  labelText: (option: { name: string }) => option.name,
  filterBy: (typed: string, option: { name: string }) => containsText(option.name, typed),
};

/** The pickers of a list of reports. Their options load with the list, so that they are there when they are needed. */
export function useFilterPickers(
  names: readonly PickerName[],
  filters: ReportFilterSet,
  choose: (choice: ReportFilterSet) => void,
): ReactElement[] {
  const needs = (...wanted: PickerName[]) => wanted.some(name => names.includes(name));
  const companyId = useAppSelector(activeCompany)?.id;
  const drivers = useDriverChoices(needs('driver') ? companyId : undefined);
  const vehicles = useVehicleChoices(needs('vehicle'));
  const trailers = useTrailerChoices(needs('trailer', 'trailerNo'));
  const checkTypes = useCheckTypeChoices(needs('checkType'));

  const trailerPicker = (key: PickerName, idOf: (trailer: TrailerRecord) => ReportFilterSet) => (
    <TrailerPicker
      key={key}
      {...look}
      {...trailers}
      selected={filters.tName}
      onSelect={trailer => choose({ ...idOf(trailer), tName: trailer.registration_number })}
    />
  );

  const pickers: Record<PickerName, ReactElement> = {
    driver: (
      <DriverPicker
        key="driver"
        {...look}
        {...drivers}
        selected={filters.dName}
        onSelect={({ id, full_name }) => choose({ driver_id: id, dName: full_name })}
      />
    ),
    vehicle: (
      <VehiclePicker
        key="vehicle"
        {...look}
        {...vehicles}
        selected={filters.vName}
        onSelect={({ id, vehicle_number }) => choose({ vehicle_id: id, vName: vehicle_number })}
      />
    ),
    trailer: trailerPicker('trailer', ({ id }) => ({ trailer_id: id })),
    trailerNo: trailerPicker('trailerNo', ({ registration_number }) => ({ trailer_no: registration_number })),
    checkType: (
      <CheckTypeDropdown
        key="checkType"
        placeHolder="Select Check Type"
        {...checkTypes}
        {...byName}
        selected={filters.name}
        onSelect={({ id, name }) => choose({ check_id: id, name })}
      />
    ),
    reportType: (
      <CheckTypeDropdown
        key="reportType"
        placeHolder="Select Report Type"
        options={reportTypes}
        {...byName}
        selected={filters.reportTypeName}
        onSelect={({ id, name }) => choose({ report_filter: id, reportTypeName: name })}
      />
    ),
  };
  return names.map(name => pickers[name]);
}
