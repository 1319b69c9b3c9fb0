import type { TrailerRecord } from '@/records/trailer';
import type { VehicleRecord } from '@/records/vehicle';

import { trailerTypes } from '../owners/trailerTypes';
import { typesOfVehicle } from '../owners/vehicleTypes';
import { getExpectedDate, getExpectedDateForMonth, getExpectedDateForTaxMonth } from './expectedDates';
import {
  expectedFieldOf,
  isNotEligible,
  missingFields,
  offersForAll,
  shownExpectedDate,
  shownFields,
  uploadParts,
  withActualDate,
  withFrequency,
  withStatus,
  type Case,
} from './rules';
import { frequencyOptions, withHeld, type UploadValues, type UploadType } from './uploadType';
import { firstForm } from './useUploadForm';

beforeEach(() => jest.useFakeTimers({ now: new Date('2024-06-10T09:00:00Z') }));
afterEach(() => jest.useRealTimers());

const day = (year: number, month: number, date: number) => new Date(year, month - 1, date);

test.each([
  [getExpectedDate(day(2025, 1, 15), 6, false), '02/03/2025'],
  [getExpectedDate(day(2025, 1, 15), 6, true), '26/02/2025'],
  [getExpectedDate(day(2025, 1, 19), 6, false), '02/03/2025'],
  [getExpectedDate(day(2025, 1, 20), 6, false), '09/03/2025'],
  [getExpectedDateForMonth(day(2025, 1, 31), 1), '28/02/2025'],
  [getExpectedDateForMonth(day(2025, 1, 15), 15), '30/04/2026'],
  [getExpectedDateForTaxMonth(day(2025, 8, 31), 6), '28/02/2026'],
  [getExpectedDateForTaxMonth(day(2024, 2, 29), 12), '28/02/2025'],
])('expects the next document on %s', (date, expected) => expect(date).toBe(expected));

/** The form as it opens for a record, with the case that the rules need. */
function open(
  types: { value: string; upload: UploadType }[],
  value: string,
  record: object,
): Case & { form: UploadValues } {
  const { upload: type } = types.find(held => held.value === value)!;
  return { type, newest: type.newestOf(record), form: firstForm({ id: 1, name: 'FB03', record, type }) };
}
const ofVehicle = (value: string, record: Partial<VehicleRecord>) =>
  open(typesOfVehicle(true), value, record);
const ofTrailer = (value: string, record: Partial<TrailerRecord>) => open(trailerTypes, value, record);

test.each<[string, Case, skips: boolean, waits: boolean]>([
  ['later this month', ofVehicle('MOT', { next_mot: '30-Jun-2024' }), false, false],
  ['next month', ofVehicle('MOT', { next_mot: '01-Jul-2024' }), true, true],
  ['next year', ofVehicle('MOT', { next_mot: '02-Jan-2025' }), false, true],
  ['a service that may be skipped', ofVehicle('Service', { next_service: '02-Jan-2025' }), true, false],
  ['a first inspection', ofVehicle('PMI', { next_inspection: '01-Aug-2024' }), false, true],
  [
    'a later inspection',
    ofVehicle('PMI', { last_inspection: '01-Jun-2024', next_inspection: '01-Aug-2024' }),
    false,
    false,
  ],
  ['a trailer’s MOT due today', ofTrailer('MOT', { next_mot: '2024-06-10' }), false, true],
  ['a trailer’s inspection due today', ofTrailer('PMI', { next_pmi: '2024-06-10' }), false, false],
  [
    'a trailer’s service done today',
    ofTrailer('Service', { services: '2024-06-10', next_service: '2024-06-12' }),
    true,
    true,
  ],
  [
    'a trailer’s service due today, skipped',
    ofTrailer('Service', { next_service: '2024-06-10' }),
    true,
    false,
  ],
])('%s', (_, known, skips, waits) => expect(isNotEligible(known, skips)).toBe(waits));

const expectedDate = ({ type }: Case, form: UploadValues) => form[expectedFieldOf(type)];

test('a trailer’s MOT holds twelve months, however often the trailer is inspected', () => {
  const known = ofTrailer('MOT', { pmi_interval: 6 });
  expect(known.form).toMatchObject({ mot_interval: '12', mot_status: 'pass' });
  expect(expectedDate(known, withActualDate(known, known.form, '15/05/2024'))).toBe('31/05/2025');
});

test('when a failed MOT is repeated only the user can tell', () => {
  const known = ofTrailer('MOT', { mot: '2023-06-05', last_mot: '2023-06-05', next_mot: '2024-06-30' });
  const passed = withStatus(known, withActualDate(known, known.form, '05/06/2024'), 'mot_status', 'pass');
  expect(expectedDate(known, passed)).toBe('30/06/2025');
  const failed = withStatus(known, passed, 'mot_status', 'fail');
  expect(missingFields(known, failed)).toEqual(['Expected MOT', 'Document']);

  const repeated = { ...failed, expected_mot_value: '19/06/2024' };
  expect(shownExpectedDate(known, withActualDate(known, repeated, '06/06/2024'))).toBe('19/06/2024');
  expect(expectedDate(known, withStatus(known, repeated, 'mot_status', 'pass'))).toBe('30/06/2025');
});

test('a later service without a next date on record gets one; with it, that one stays', () => {
  const [open, known] = [undefined, '01-Jul-2024'].map(next_service =>
    ofVehicle('Service', { last_service: '01-Jun-2023', next_service }),
  );
  expect(expectedDate(open, withActualDate(open, open.form, '05/06/2024'))).toBe('05/06/2025');
  const form = withActualDate(known, known.form, '05/06/2024');
  expect(expectedDate(known, form)).toBe('');
  expect(shownExpectedDate(known, form)).toBe('01/07/2024');
});

test('a frequency chosen last fills an empty expected date; another one leaves it alone', () => {
  const known = ofVehicle('Brake Test', { break_test: '01-May-2024' });
  const dated = withActualDate(known, known.form, '05/06/2024');
  expect(expectedDate(known, dated)).toBe('');
  const filled = withFrequency(known, dated, '6');
  expect(expectedDate(known, filled)).toBe('21/07/2024');
  expect(expectedDate(known, withFrequency(known, filled, '8'))).toBe('21/07/2024');
});

test('a longer interval than those offered stays, and can be chosen again', () => {
  expect(withHeld(frequencyOptions, '13').at(-1)).toEqual({ label: '13 Weeks', value: '13' });
  for (const held of ['6', '']) expect(withHeld(frequencyOptions, held)).toBe(frequencyOptions);
});

test('the tick for the whole fleet goes with its box', () => {
  const known = ofTrailer('Brake Test', { break_test_interval: 6 });
  const other = { ...withFrequency(known, known.form, '8'), for_all: true };
  expect(offersForAll(known, other)).toBe(true);
  expect(withFrequency(known, other, '6').for_all).toBe(false);
});

test('a rejected inspection needs its status alone, and keeps nothing of an approved one', () => {
  const known = ofVehicle('PMI', { last_inspection: '01-May-2024', get_week: 6 });
  expect(missingFields(known, known.form)).toEqual([
    'PMI Status',
    'Expected Inspection',
    'Actual Inspection',
    'Documents',
  ]);
  const approved = withActualDate(known, withFrequency(known, known.form, '12'), '05/06/2024');
  expect(approved).toMatchObject({ break_test_inteval: '12', expectedInspection: '01/09/2024' });
  const rejected = withStatus(known, approved, 'pmi_status', 'rejected');
  expect(shownFields(known, rejected)).toEqual(['status', 'last', 'expected']);
  expect(missingFields(known, rejected)).toEqual([]);
  expect(rejected).toMatchObject({ last_mot: '', break_test_inteval: '6', expectedInspection: '' });
});

test.each([
  ['TAX', ['Expected TAX', 'Actual TAX', 'Document', 'Frequency']],
  ['Tacho 2 Year Check', ['Expected Tacho 2 Year Check', 'Actual Tacho 2 Year', 'Document']],
  ['DVS', ['Last DVS', 'Actual DVS', 'Document']],
  ['Insurance', ['Actual Insurance', 'Document']],
])('%s: names what is missing', (value, missing) => {
  const known = ofVehicle(value, {});
  expect(missingFields(known, known.form)).toEqual(missing);
});

test('sends ticks only when they are set, and nothing that isn’t there', () => {
  const { form } = ofVehicle('MOT', { get_week: 6 });
  const file = { uri: 'file:///mot.pdf', name: 'mot.pdf', type: 'application/pdf' };
  const parts = uploadParts({ ...form, file: [file], for_all: true });
  expect(parts).toContainEqual(['file', file]);
  expect(parts).toContainEqual(['for_all', 'true']);
  expect(parts).toContainEqual(['break_test_inteval', '']);
  expect(parts.map(([name]) => name)).not.toContain('day_to_day');
});
