import { TyreWheelManagementType } from '@/constants/screenTypes';
import type { VehicleRecord } from '@/records/vehicle';
import {
  forgetVehiclesBut,
  setChosenVehicle,
  setDropdownVehicles,
  setLastOdoMeterReading,
  setVehicleId,
  setVehiclesDataV3,
} from '@/store/slices/vehicleCheckSlice';
import { store } from '@/store/store';

import { cutAtHits } from './HighlightedText';
import { checkVehicleDateDifference } from './checkVehicleDateDifference';
import { getHighestScorePlate } from './getHighestScorePlate';
import { openVehicle } from './openVehicle';
import { vehiclesOnDevice } from './vehiclesOnDevice';

test.each<[string, [plate: string, score: number][], string | undefined]>([
  [
    'the first of equals',
    [
      ['ab12cde', 0.82],
      ['ab12cdf', 0.82],
      ['xx', 0.4],
    ],
    'ab12cde',
  ],
  [
    'the likeliest, wherever it stands',
    [
      ['xx', 0.4],
      ['ab12cde', 0.9],
    ],
    'ab12cde',
  ],
  ['none that the service is not sure of at all', [['xx', 0]], undefined],
  ['none without a candidate', [], undefined],
])('of the plates in a photo counts %s', (_, results, expected) => {
  expect(getHighestScorePlate({ results: results.map(([plate, score]) => ({ plate, score })) })).toBe(
    expected,
  );
});

describe('the nuts of a vehicle', () => {
  const now = new Date('2025-03-05T09:00:00Z').getTime();
  const at = (minutesAgo: number, vehicle_number = 'AB12 CDE') => ({
    vehicle_number,
    created_at: new Date(now - minutesAgo * 60_000).toISOString(),
  });
  test.each([
    ['wait after a reading 29 minutes ago', [at(29)], false],
    ['may be checked after 30', [at(30)], true],
    ['wait for the last of several readings', [at(120), at(10)], false],
    ['wait for no other vehicle', [at(10, 'XY99 ZZZ')], true],
    ['may be checked where the time is unreadable', [{ vehicle_number: 'AB12 CDE', created_at: '-' }], true],
  ])('%s', (_, reports, expected) => {
    expect(checkVehicleDateDifference(reports, 'AB12 CDE', now)).toBe(expected);
  });
});

test.each([
  ['AB12 CDE', '', ['AB12 CDE']],
  ['AB12 CDE', '12c', ['AB', '12 C', 'DE']],
  ['AB12 CDE', 'x', ['AB12 CDE']],
  ['AB12 (2)', '(2', ['AB12 ', '(2', ')']],
])('of %s a search for "%s" marks every second of %j', (text, searchText, pieces) => {
  expect(cutAtHits(text, searchText)).toEqual(pieces);
});

test('the device offers the vehicles used last first, and looks for others in all that it has listed', () => {
  const vehicle = (id: number, vehicle_number: string): VehicleRecord => ({ id, vehicle_number });
  const [lorry, van, trailer, old] = ['AB12 CDE', 'AB99 VAN', 'XY11 ZZZ', 'OL01 AAA'].map((plate, id) =>
    vehicle(id, plate),
  );
  store.dispatch(setVehiclesDataV3([lorry, trailer]));
  const nameless = { id: 9, vehicle_number: null } as unknown as VehicleRecord;
  store.dispatch(setDropdownVehicles([nameless, lorry, van, trailer]));
  for (const chosen of [old, trailer, van]) store.dispatch(setChosenVehicle({ vehicle: chosen, userId: 1 }));
  expect(vehiclesOnDevice('')).toEqual([van, trailer, old, lorry]);
  expect(vehiclesOnDevice('ab')).toEqual([van, trailer, old, lorry]);
  expect(vehiclesOnDevice('9 9v')).toEqual([van]);

  store.dispatch(forgetVehiclesBut([lorry, van, trailer]));
  expect(vehiclesOnDevice('')).toEqual([van, trailer, lorry]);
});

test('a vehicle that was used last keeps nothing that is true for a while only', () => {
  const record = { id: 41, vehicle_number: 'AB12 CDE', last_odometer_reading: 120500, wheel_reading: true };
  store.dispatch(setVehiclesDataV3([]));
  store.dispatch(setVehicleId('41'));
  store.dispatch(setChosenVehicle({ vehicle: record, userId: 1 }));
  store.dispatch(setLastOdoMeterReading(121900));
  const [{ last_odometer_reading, wheel_reading }] = vehiclesOnDevice('');
  expect([last_odometer_reading, wheel_reading]).toEqual([121900, undefined]);
});

test('whoever presses a second vehicle leaves the odometer of the first as it was', () => {
  store.dispatch(setVehiclesDataV3([]));
  for (const [id, last_odometer_reading] of [
    [51, 120500],
    [52, 9000],
  ])
    openVehicle(
      { id, vehicle_number: `AB12 ${id}`, last_odometer_reading },
      TyreWheelManagementType.VehicleTorque,
    );
  const readings = vehiclesOnDevice('').map(vehicle => vehicle.last_odometer_reading);
  expect(readings.slice(0, 2)).toEqual([9000, 120500]);
  expect(store.getState().vehicleChecks.lastOdoMeterReading).toBe('9000');
});
