import { differenceInCalendarDays } from 'date-fns';

import type { PmiSheet } from '@/records/documents';
import type { FormParts, UploadFile } from '@/utils/formParts';

import { readDay } from '../days';
import { defectErrors, defectParts, type DefectTables } from './defects';
import { brakeTestSectionFields, commentOf, type PmiFormField } from './pmiFields';

/** What the form holds by the names that the back end knows; a stored sheet brings more than the form shows. */
export type SheetValues = Record<string, unknown>;

/** What tells the sheets of vehicles and trailers apart. */
export type SheetKind = {
  fields: PmiFormField[];
  isTrailer: boolean;
};

export const textOf = (values: SheetValues, name: string): string => {
  const value = values[name];
  return typeof value === 'string' || typeof value === 'number' ? String(value) : '';
};

/** As the form opens: what was handed over wins. */
export function firstValues(sheet: PmiSheet, companyName = ''): SheetValues {
  return {
    vehicle_registration: sheet.vehicleNumber,
    date_of_pmi: sheet.pmi_status === 'approved' ? sheet.last_mot : '',
    operator: companyName,
    // A stored sheet may have it under this name alone.
    checked_by_name2: sheet.checked_by_2,
    ...sheet,
  };
}

/** "2 days"; nothing while a date is missing or the check comes before the inspection. */
export function calculateTimeLapse(inspected: string, checked: string): string {
  const [from, to] = [readDay(inspected), readDay(checked)];
  return from && to && to >= from && to <= new Date() ? `${differenceInCalendarDays(to, from)} days` : '';
}

const isMissing = (values: SheetValues) => (field: PmiFormField) =>
  field.required && !field.hidden && !textOf(values, field.name);

/** What is missing, by the field that says so, in the order of the form. */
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

/** Belongs to the brake test, and is nothing to tell without one. */
const ofBrakeTest = new Set([
  ...brakeTestSectionFields.flatMap(({ name }) => [name, commentOf(name)]),
  'checked_by_name2',
  'checked_by_date2',
  'checked_by_date_2',
  'bt_done',
]);

/**
 * The sheet as it is sent: what holds something, in text. Records and lists of a stored sheet are the back end's own;
 * defects travel by their rows.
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
    // A trailer has none, and the back end wants it all the same.
    ['odometer_reading', isTrailer ? '0' : String(odometer_reading ?? '')],
  ];
}
