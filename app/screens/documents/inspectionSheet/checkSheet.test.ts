import { calculateTimeLapse, firstValues, sheetErrors, sheetParts } from './checkSheet';
import { blankRow, newRow, withField, type DefectTables } from './defects';
import { pmiSectionFields, trailerPmiSectionFields } from './pmiFields';

beforeEach(() => jest.useFakeTimers({ now: new Date('2024-06-10T09:00:00Z') }));
afterEach(() => jest.useRealTimers());

const vehicle = { fields: pmiSectionFields, isTrailer: false };
const trailer = { fields: trailerPmiSectionFields, isTrailer: true };
const answers = (first: number, last: number) =>
  Object.fromEntries(Array.from({ length: last - first + 1 }, (_, i) => [`q${first + i}`, 'yes']));
const complete = {
  vehicle_registration: 'YJ21 KLM',
  odometer_reading: '120500',
  date_of_pmi: '05/06/2024',
  pmi_provider: 'Calder Valley',
  operator: 'Fairbeck Haulage',
  checked_by_date: '07/06/2024',
  ...answers(1, 19),
};
const tables = (...immediate: DefectTables['immediate']): DefectTables => ({ immediate, lessUrgent: [] });

test.each([
  ['05/06/2024', '07/06/2024', '2 days'],
  ['05/06/2024', '05/06/2024', '0 days'],
  // The clocks change between the two days.
  ['30/03/2024', '01/04/2024', '2 days'],
  ['07/06/2024', '05/06/2024', ''],
  ['07/06/2024', '11/06/2024', ''],
  ['', '05/06/2024', ''],
])('from %p to %p: "%s"', (inspected, checked, lapse) =>
  expect(calculateTimeLapse(inspected, checked)).toBe(lapse),
);

test('names everything that is missing, the first field first', () => {
  const errors = sheetErrors(vehicle, { ...complete, q2: '', checked_by_date: '' }, tables(), true);
  const [first, ...more] = Object.entries(errors);
  expect(first).toEqual(['q2', expect.stringMatching(/^2- .* is required$/)]);
  expect(more[0]).toEqual(['checked_by_date', 'Checked by date is required']);
  expect(Object.keys(errors)).toEqual(expect.arrayContaining(['q20', 'q29', 'checked_by_date2']));
  expect(sheetErrors(vehicle, complete, tables(), false)).toEqual({});
});

test.each([
  ['a vehicle, untouched', vehicle, blankRow, []],
  ['a vehicle, added and untouched', vehicle, newRow, []],
  ['a vehicle, with a number alone', vehicle, { ...blankRow, imNo: '74' }, ['dfnr', 'actrf', 'rb', 'status']],
  ['a trailer, added and untouched', trailer, newRow, ['dfnr', 'imNo']],
  ['a trailer, without a status', trailer, { ...blankRow, dfnr: 'Worn' }, []],
  [
    'a trailer, closed again',
    trailer,
    withField({ ...newRow, dfnr: 'Worn', imNo: '74' }, 'status', 'Closed'),
    [],
  ],
])('a defect of %s', (_, kind, row, missing) =>
  expect(Object.keys(sheetErrors(kind, complete, tables(row), false))).toEqual(
    missing.map(field => `immediate-0-${field}`),
  ),
);

test('without a brake test nothing of it is sent, nor what is the back end’s own', () => {
  const stored = {
    ...complete,
    ...answers(20, 29),
    q20_comments: 'Same day',
    checked_by_date2: '07/06/2024',
    bt_done: false,
    vehicle: { id: 1 },
    rectifications: [{ type: 'immediate' }],
    defects: {},
    file: 'sheets/640.pdf',
  };
  const names = sheetParts(vehicle, stored, tables(), false).map(([name]) => name);
  expect(names).toEqual([
    ...Object.keys(complete).filter(name => name !== 'odometer_reading'),
    'odometer_reading',
  ]);
  const tested = sheetParts(vehicle, { ...stored, bt_done: true }, tables(), true);
  expect(tested).toEqual(
    expect.arrayContaining([
      ['bt_done', 'true'],
      ['q20_comments', 'Same day'],
    ]),
  );
});

test('defects keep their place in the table; a trailer has no odometer and one name for its files', () => {
  const file = { uri: 'a', name: 'pmi.pdf', type: 'application/pdf' };
  const parts = sheetParts(
    trailer,
    { odometer_reading: 0, file: [file], is_initial: '0' },
    tables(blankRow, { ...newRow, dfnr: 'Worn brake pad' }),
    false,
  );
  expect(parts).toEqual([
    ['file', file],
    ['is_initial', '0'],
    ['immediate_dfnr[1]', 'Worn brake pad'],
    ['imstatus[1]', 'Open'],
    ['immediate_actrf[1]', '-'],
    ['immediate_rb[1]', '-'],
    ['odometer_reading', '0'],
  ]);
});

test('who has checked a stored brake test stays on its sheet', () => {
  const sheet = { ...complete, ...answers(20, 29), checked_by_2: 99 };
  expect(sheetParts(vehicle, firstValues(sheet), tables(), true)).toContainEqual(['checked_by_name2', '99']);
});

test('only an approved inspection brings its date along', () => {
  const upload = { vehicleNumber: 'YJ21 KLM', last_mot: '05/06/2024' };
  expect(firstValues({ ...upload, pmi_status: 'approved' }).date_of_pmi).toBe('05/06/2024');
  expect(firstValues({ ...upload, pmi_status: 'rejected' }).date_of_pmi).toBe('');
});
