import type { DriverRecord } from '@/records/driver';

import { getLicenceStatus } from '../DriverLicenceView/LicenceTable';
import {
  documentNamed,
  driverParts,
  firstDriverForm,
  missingOf,
  withCheckFrequency,
  withLastDay,
} from './driverDocuments';

beforeEach(() => jest.useFakeTimers({ now: new Date('2025-03-12T09:00:00Z') }));
afterEach(() => jest.useRealTimers());

const driver = (fields: Partial<DriverRecord>) => ({ id: 5, ...fields });
const open = (code: string, fields: Partial<DriverRecord> = {}) => {
  const document = documentNamed(code)!;
  return { document, form: firstDriverForm(document, driver(fields)) };
};

test.each<[string, Partial<DriverRecord>, boolean]>([
  ['cpc_cycle_end', { dqc_expiry: '15/04/2025', cpc_cycle_end: '20/03/2025' }, false],
  ['cpc_cycle_end2', { dqc_expiry: '15/04/2025', cpc_cycle_end: '01/05/2025' }, true],
  ['driving_licence', { driving_license_expiry: '2025-03-31T22:59:00Z' }, false],
  // In London, this is April already.
  ['driving_licence', { driving_license_expiry: '2025-03-31T23:30:00Z' }, true],
  ['rtw_type', { no_limit: '1' }, true],
  ['rtw_type', { no_limit: '0', immigrant_expiry_date: '01/02/2025' }, false],
  ['hiab_card', { initial_hiab_expiry: '2025-04-09' }, true],
  ['mpqc_card', { initial_mpqc_expiry: '2025-04-09' }, false],
])('%s with %j has to wait: %s', (code, fields, waits) =>
  expect(documentNamed(code)!.isNotEligible(driver(fields))).toBe(waits),
);

test('the next licence check follows from the last one and how often there is one', () => {
  const { document, form } = open('driving_licence_check', {
    license_check_next_due: '2025-01-10',
    license_frequency_week: 3,
  });
  expect(form).toMatchObject({ last: '10/01/2025', frequency: '3', next: '30/04/2025' });
  const yearly = { ...withCheckFrequency(form, '12'), file: [{ uri: 'a', name: 'check.pdf', type: 'b' }] };
  expect(missingOf(document, yearly)).toBeUndefined();
  expect(driverParts(document, 5, yearly)).toEqual([
    ['type', 'document'],
    ['service', 'license_check_next_due'],
    ['driver_id', '5'],
    ['last_expiry', '10/01/2025'],
    ['next_expiry', '31/01/2026'],
    ['license_frequency_week', '12'],
    ['file', yearly.file[0]],
  ]);
});

test('what can’t be read locks no field', () => {
  const fields = { license_check_next_due: 'soon' };
  const { document, form } = open('driving_licence_check', fields);
  expect([form.last, document.isLastOpen?.(driver(fields))]).toEqual(['', true]);
});

test('the end of the training cycle alone renews a CPC card; the date is asked for before the file', () => {
  const { document, form } = open('cpc_cycle_end');
  expect(missingOf(document, form)).toBe('Please fill value of either CPC Expiry or Cycle End.');
  const renewed = { ...form, nextCycle: '05/03/2030' };
  expect(missingOf(document, renewed)).toBe('Please Upload a Document.');
  expect(driverParts(document, 5, renewed)).toEqual(
    expect.arrayContaining([
      ['next_expiry', ''],
      ['next_cpc_cycle_end', '05/03/2030'],
    ]),
  );
});

test('a next right to work before the last one is void', () => {
  const form = { ...open('rtw_type').form, next: '05/03/2025' };
  expect(withLastDay(form, '05/03/2025').next).toBe('05/03/2025');
  expect(withLastDay(form, '06/03/2025').next).toBe('');
});

test.each([
  ['2025-03-12', 'Valid'],
  ['11/03/2025', 'Overdue'],
  ['', 'Overdue'],
  ['soon', undefined],
])('a licence until %p is %s', (expires, status) => expect(getLicenceStatus(expires)).toBe(status));
