import type { VehicleWithMapData } from '@/records/vehicle';

import { FactRow, SheetCard } from './SheetCard';

type Place = NonNullable<VehicleWithMapData['last_location']>;

function driverName({ tacho_driver1_name: name, tacho_driver1_surname: surname }: Place): string {
  return surname == null ? '' : [name, surname].filter(Boolean).join(' ');
}

const facts: { label: string; read: (place: Place) => unknown; unit?: string; isOptional?: boolean }[] = [
  { label: 'Driver Name: ', read: driverName },
  { label: 'Tacho Mode: ', read: place => place.tacho_driver1_working_state },
  { label: 'Ignition: ', read: place => place.ignition },
  { label: 'Fuel Level: ', read: place => place.tacho_fuel_level, unit: ' %', isOptional: true },
  { label: 'Fuel Rate: ', read: place => place.tacho_fuel_rate, unit: ' Litres per Hour', isOptional: true },
  {
    label: 'Fuel Economy: ',
    read: place => place.tacho_instantaneous_fuel_ecomomy,
    unit: ' Km/L',
    isOptional: true,
  },
];

/** What the tracker last reported about driver and engine. Not every vehicle reports its fuel. */
export const VehicleLastLocationDetails = ({ place }: { place: Place }) => (
  <SheetCard>
    {facts.map(({ label, read, unit = '', isOptional }) => {
      const value = read(place);
      if (value) return <FactRow key={label} label={label} value={`${value}${unit}`} />;
      return isOptional ? null : <FactRow key={label} label={label} value="No GPS Data" isMissing />;
    })}
  </SheetCard>
);
