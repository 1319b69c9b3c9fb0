import { differenceInCalendarDays } from 'date-fns';

import type { PmiSheet } from '@/records/documents';
import type { FormParts, UploadFile } from '@/utils/formParts';

import { readDay } from '../days';
import { defectErrors, defectParts, type DefectTables } from './defects';
import { brakeTestSectionFields, commentOf, type PmiFormField } from './pmiFields';

/** The values of the form by the back end's names. A stored sheet has more of them than the form shows. */
export type SheetValues = Record<string, unknown>;

/** What differs between the sheets of vehicles and trailers. */
export type SheetKind = {
  fields: PmiFormField[];
  isTrailer: boolean;
};

export const textOf = (values: SheetValues, name: string): string => {
  const value = values[name];
  return typeof value === 'string' || typeof value === 'number' ? String(value) : '';
};

/** The values with which the form opens. Those of `sheet` take precedence. */
export function firstValues(sheet: PmiSheet, companyName = ''): SheetValues {
  return {
    vehicle_registration: sheet.vehicleNumber,
    date_of_pmi: sheet.pmi_status === 'approved' ? sheet.last_mot : '',
    operator: companyName,
    // Some stored sheets have it only under this name.
    checked_by_name2: sheet.checked_by_2,
    ...sheet,
  };
}

/** "2 days". Empty if a date is missing, or the check comes before the inspection. */
export function calculateTimeLapse(inspected: string, checked: string): string {
  const [from, to] = [readDay(inspected), readDay(checked)];
  return from && to && to >= from && to <= new Date() ? `${differenceInCalendarDays(to, from)} days` : '';
}

const isMissing = (values: SheetValues) => (field: PmiFormField) =>
  field.required && !field.hidden && !textOf(values, field.name);

/** What is missing, by the field that shows the error, in the order of the form. */
export function sheetErrors(
  { fields, isTrailer }: SheetKind,
  values: SheetValues,
  tables: DefectTables,
  hasBrakeTest: boolean,
): Record<string, string> {
  const required = (section: PmiFormField[]): [string, string][] =>
    section.filter(isMissing(values)).map(({ name, label }) => [name, `${label} is required`]);
  const date = (name: string, error: string): [string, string][] =>
    textOf(values, name) ? [] : [[name, error]];

  return Object.fromEntries([
    ...required(fields),
    ...date('checked_by_date', 'Checked by date is required'),
    ...(hasBrakeTest
      ? [
          ...required(brakeTestSectionFields),
          ...date('checked_by_date2', 'Checked by date is required for brake test section'),
        ]
      : []),
    ...defectErrors(tables, isTrailer),
  ]);
}

/** The fields of the brake test, which aren't sent if there was none. */
const ofBrakeTest = new Set([
  ...brakeTestSectionFields.flatMap(({ name }) => [name, commentOf(name)]),
  'checked_by_name2',
  'checked_by_date2',
  'checked_by_date_2',
  'bt_done',
]);

/**
 * The sheet as it is sent, without empty values. Objects and lists of a stored sheet stay at the back end, except for the
 * defects, which are sent row by row.
 */
export function sheetParts(
  { isTrailer }: SheetKind,
  values: SheetValues,
  tables: DefectTables,
  hasBrakeTest: boolean,
): FormParts {
  const { file, odometer_reading, ...others } = values;
  const files: UploadFile[] = Array.isArray(file) ? file : [];
  return [
    ...files.map((picked, i): FormParts[number] => [isTrailer ? 'file' : `file[${i}]`, picked]),
    ...Object.entries(others).flatMap(([name, value]): FormParts =>
      !value || typeof value === 'object' || (!hasBrakeTest && ofBrakeTest.has(name))
        ? []
        : [[name, String(value)]],
    ),
    ...defectParts(tables),
    // A trailer has no odometer, but the back end expects a reading.
    ['odometer_reading', isTrailer ? '0' : String(odometer_reading ?? '')],
  ];
}
