import { tripColumns } from './tripColumns';

const textsOf = (row: object) =>
  Object.fromEntries(tripColumns.map(({ heading, cellOf }) => [heading, cellOf(row).text]));

test('a point of a trip in words', () => {
  expect(
    textsOf({
      dateTime: '2025-03-07 14:05:09',
      speed: 38,
      odometer_value: 120100,
      driver_1_surname: 'Hartley',
      driver1_working_state: '4',
      fuel_level: 0,
      ignition: 1,
      movement: 1,
    }),
  ).toEqual({
    'Date & Time': '07-Mar-2025 14:05:09',
    Speed: '38',
    Odometer: '120100',
    Driver: 'Hartley',
    Status: '-',
    Fuel: '0',
    Ignition: 'ON',
    Movement: 'MOVING',
  });
});

test('what the tracker didn’t tell', () => {
  expect(textsOf({ dateTime: 'noon', driver1_working_state: 3, ignition: '1', movement: 0 })).toEqual({
    'Date & Time': 'noon',
    Speed: '0',
    Odometer: '--',
    Driver: '--',
    Status: '--',
    Fuel: 'FMS Not Enabled',
    Ignition: '--',
    Movement: '--',
  });
});
