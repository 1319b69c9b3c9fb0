import type { Id } from '@/records/common';
import type { SelectOption } from '@/components/inputs/ValueSelectDropdown';
import type { UploadFile } from '@/utils/formParts';

import type { DayText } from '../days';

/**
 * What an upload sends, by the names that the back end knows. Some don't say what they hold: `last_mot` is the actual
 * date of every type. Days are "05/03/2025".
 */
export type UploadForm = {
  Vehicles: Id;
  vehicleNumber: string;
  /** The type's code. */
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

/** What the record of a vehicle or trailer tells of its newest document of a type. */
export type Newest = {
  last?: DayText;
  next?: DayText;
  /** Weeks or months. */
  frequency?: Id | null;
};

export type FieldName =
  'status' | 'last' | 'actual' | 'expected' | 'frequency' | 'dueDate' | 'file' | 'dayToDay' | 'forAll';

/** What the upload of a type asks for, and by which rules. `Asset` is the record of a vehicle or trailer. */
export type UploadType<Asset = object> = {
  /** By which an upload names the type. */
  code: string;
  /** In "Last …", "Actual …" and "Expected …". */
  name: string;
  /** The same in the notice that it isn't due, and in the list of what is missing. */
  shortName?: string;
  /** In messages; its name and "document" unless given. */
  documentName?: string;
  /** The message after a success, where it isn't the usual one. */
  done?: string;
  newestOf(record: Asset): Newest;
  /** What the form begins with, taken from the record. */
  seed?(record: Asset, newest: Newest): Partial<UploadForm>;

  /** In the order in which they are shown. */
  fields: FieldName[];
  /** What must be there, in the order in which it is reported. */
  needs: FieldName[];
  status?: {
    label: string;
    field: 'pmi_status' | 'mot_status';
    options: SelectOption[];
    isLocked(newest: Newest, record: Asset): boolean;
  };
  frequency?: { field: 'break_test_inteval' | 'mot_interval' | 'tax_frequency'; options: SelectOption[] };
  /** The expected date that follows from the actual one and the frequency. */
  expectedDate?: (actual: Date, frequency: number, day_to_day: boolean) => string;
  /** In its place, for what always holds as long: a date that is on record already stays. */
  holdsYears?: number;
  expectedField?: 'expectedInspection' | 'expected_mot_value';
  /** What an empty expected date says. */
  expectedPrompt?: string;
  /** Whether it is shown; always unless given. */
  showsExpected?: (newest: Newest, form: UploadForm) => boolean;
  /** Whether the user may pick the expected date. */
  isExpectedOpen?: (newest: Newest, form: UploadForm) => boolean;
  /** Whether another frequency moves an expected date that is there already. */
  isMovedByFrequency?: (newest: Newest) => boolean;
  mostFiles?: number;
  filePrompt?: string;

  /** `skip_event_interval` of a manager allows it before it is due. */
  isFreed?: boolean;
  /** Only the first one has to wait until it is due. */
  waitsOnce?: boolean;
  /** The next one waits also on the day of the last one, or of the next. */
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

/** An interval on record that is longer than those offered is one of them: another would change it. */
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

/** An interval as forms hold it. */
export const asText = (interval?: Id | null) => (interval ? String(interval) : '');

/** The first inspection's next date shows once it can be told. */
export const showsInspectionDate = ({ last }: Newest, { last_mot, break_test_inteval }: UploadForm) =>
  Boolean(last || (last_mot && break_test_inteval));
