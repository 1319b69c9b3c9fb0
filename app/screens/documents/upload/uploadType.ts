import type { Id } from '@/records/common';
import type { SelectOption } from '@/components/inputs/ValueSelectDropdown';
import type { UploadFile } from '@/utils/formParts';

import type { DayText } from '../days';

/**
 * The values of an upload, by the back end's names. Some are misleading: `last_mot` is the actual date of every type. Days
 * are "05/03/2025".
 */
export type UploadValues = {
  Vehicles: Id;
  vehicleNumber: string;
  /** Code of the document type. */
  services: string;
  file: UploadFile[];
  day_to_day: boolean;
  for_all: boolean;
  freg_changed: string | number;
  break_test_inteval: string;
  tax_frequency: string;
  mot_interval: string;
  last_mot: string;
  expectedInspection: string;
  expected_mot_value: string;
  pmi_status?: string;
  mot_status?: string;
  dvs_due_date?: string;
};

/** The newest document of a type, as the record of a vehicle or trailer knows it. */
export type Newest = {
  last?: DayText;
  next?: DayText;
  /** In weeks or months. */
  frequency?: Id | null;
};

export type FieldName =
  'status' | 'last' | 'actual' | 'expected' | 'frequency' | 'dueDate' | 'file' | 'dayToDay' | 'forAll';

/** The fields and rules of one document type. `Asset` is the record of a vehicle or trailer. */
export type UploadType<Asset = object> = {
  /** The type's code in an upload. */
  code: string;
  /** Used in "Last …", "Actual …" and "Expected …". */
  name: string;
  /** The name in messages about what is missing or not due yet. */
  shortName?: string;
  /** The name in other messages; by default `name` and "document". */
  documentName?: string;
  /** The message after a success, if it isn't the usual one. */
  done?: string;
  newestOf(record: Asset): Newest;
  /** Values from the record with which the form begins. */
  seed?(record: Asset, newest: Newest): Partial<UploadValues>;

  /** The fields, in the order of the form. */
  fields: FieldName[];
  /** Required fields, in the order in which they are reported. */
  needs: FieldName[];
  status?: {
    label: string;
    field: 'pmi_status' | 'mot_status';
    options: SelectOption[];
    isLocked(newest: Newest, record: Asset): boolean;
  };
  frequency?: { field: 'break_test_inteval' | 'mot_interval' | 'tax_frequency'; options: SelectOption[] };
  /** Computes the expected date. */
  expectedDate?: (actual: Date, frequency: number, day_to_day: boolean) => string;
  /** Instead of `expectedDate`, for documents that are always valid for so many years. A date on record stays. */
  holdsYears?: number;
  expectedField?: 'expectedInspection' | 'expected_mot_value';
  /** Text of an empty expected date. */
  expectedPrompt?: string;
  /** Whether the expected date is shown; by default always. */
  showsExpected?: (newest: Newest, form: UploadValues) => boolean;
  /** Whether the user can pick the expected date. */
  isExpectedOpen?: (newest: Newest, form: UploadValues) => boolean;
  /** Whether a new frequency changes an expected date that is there already. */
  isMovedByFrequency?: (newest: Newest) => boolean;
  mostFiles?: number;
  filePrompt?: string;

  /** Managers with `skip_event_interval` may add it before it is due. */
  isFreed?: boolean;
  /** Only the first document has to wait until it is due. */
  waitsOnce?: boolean;
  /** Also too early on the very day of the last document, or on the due date itself. */
  waitsToday?: ('last' | 'next')[];
};

const counted = (unit: string, most: number): SelectOption[] =>
  Array.from({ length: most }, (_, i) => ({
    label: `${i + 1} ${unit}${i ? 's' : ''}`,
    value: String(i + 1),
  }));

export const frequencyOptions = counted('Week', 12);
export const motFrequencyOptions = counted('Month', 15);
export const taxFrequencyOptions = counted('Month', 12);

/** Adds the interval on record to those offered, if it is longer: otherwise the form would change it. */
export function withHeld(options: SelectOption[], held: string): SelectOption[] {
  const [{ label }] = options.slice(-1);
  return !held || options.some(({ value }) => value === held)
    ? options
    : [...options, { label: String(label).replace(/\d+/, held), value: held }];
}

export const pmiStatusOptions = [
  { label: 'Approved', value: 'approved' },
  { label: 'Rejected', value: 'rejected' },
];
export const motStatusOptions = [
  { label: 'Pass', value: 'pass' },
  { label: 'Fail', value: 'fail' },
];

/** An interval as forms hold it: a text. */
export const asText = (interval?: Id | null) => (interval ? String(interval) : '');

/** For a first inspection, the next date shows once it can be computed. */
export const showsInspectionDate = ({ last }: Newest, { last_mot, break_test_inteval }: UploadValues) =>
  Boolean(last || (last_mot && break_test_inteval));
