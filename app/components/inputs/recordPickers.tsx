import type { ComponentProps } from 'react';
import type { ImageSourcePropType } from 'react-native';

import { images } from '@/assets/images';
import { sidebarIcons } from '@/assets/sidebarIcons';
import type { TrailerRecord } from '@/records/trailer';
import type { VehicleRecord } from '@/records/vehicle';
import { containsText } from '@/utils/containsText';
import type { DriverOption } from '@/records/signatory';

import { SearchableSelectWidget } from './SearchableSelectWidget';
import type { RowText } from './select/SelectRow';

type Props<Option> = Omit<
  ComponentProps<typeof SearchableSelectWidget<Option>>,
  'labelText' | 'filterBy' | 'isSearch' | 'rowIcon' | 'itemIconLeft'
>;

/** Makes a picker whose rows show one text of each record, by which they can be searched. */
function pickerOf<Option>(
  placeHolder: string,
  itemIconLeft: ImageSourcePropType,
  textOf: (option: Option) => RowText,
) {
  const filterBy = (typed: string, option: Option) => containsText(textOf(option), typed);
  return function RecordPicker(props: Props<Option>) {
    return (
      <SearchableSelectWidget
        placeHolder={placeHolder}
        {...props}
        isSearch
        itemIconLeft={itemIconLeft}
        labelText={textOf}
        filterBy={filterBy}
      />
    );
  };
}

/** Pickers of one record. Their options come from `useVehicleChoices`, `useTrailerChoices` and `useDriverChoices`. */
export const VehiclePicker = pickerOf(
  'Select Vehicle',
  images.allDrivers.vehicles,
  (vehicle: VehicleRecord) => vehicle.vehicle_number,
);
export const TrailerPicker = pickerOf(
  'Select Trailer',
  sidebarIcons.trailer,
  (trailer: TrailerRecord) => trailer.registration_number,
);
export const DriverPicker = pickerOf(
  'Select Driver',
  sidebarIcons.driver,
  (driver: DriverOption) => driver.full_name,
);
