import { addDays, addYears, isToday, startOfMonth } from 'date-fns';

import type { FormParts } from '@/utils/formParts';

import { farAway, formDay, readDay } from '../days';
import { asText, type FieldName, type Newest, type UploadValues, type UploadType } from './uploadType';

/** What the rules need to know: the type, and its newest document. */
export type Case = { type: UploadType; newest: Newest };

/**
 * Whether it is too early for a new document: that has to wait for the month in which the present one runs out. `skips`:
 * this manager may add some types earlier.
 */
export function isNotEligible({ type, newest }: Case, skips: boolean): boolean {
  if (!newest.next) return false;
  const [last, next] = [readDay(newest.last), readDay(newest.next)];
  const waitsOn = (kind: 'last' | 'next', day: Date | undefined) =>
    Boolean(day && isToday(day) && type.waitsToday?.includes(kind));
  if (waitsOn('last', last)) return true;
  if (!next || (type.waitsOnce && newest.last) || (type.isFreed && skips)) return false;
  return startOfMonth(next) > new Date() || waitsOn('next', next);
}

export const expectedFieldOf = ({ expectedField = 'expectedInspection' }: UploadType) => expectedField;

/** After a failed MOT, only the user knows the next date: a computed one would be a year ahead, as after a passed one. */
const isFailed = ({ mot_status }: UploadValues) => mot_status === 'fail';

/** Computes the expected date again. If something is missing for that, the present one stays. */
function withExpectedDate(known: Case, form: UploadValues): UploadValues {
  if (isFailed(form)) return form;
  const { type, newest } = known;
  const actual = readDay(form.last_mot);
  const frequency = type.frequency ? Number(form[type.frequency.field]) : 0;
  if (!actual || (type.frequency && !frequency)) return form;
  const field = expectedFieldOf(known.type);
  if (type.expectedDate) return { ...form, [field]: type.expectedDate(actual, frequency, form.day_to_day) };
  const isOnRecord = newest.last && formDay(newest.next);
  return type.holdsYears && !isOnRecord
    ? { ...form, [field]: formDay(addYears(actual, type.holdsYears)) }
    : form;
}

/** Sets the actual date, and clears a due date that was picked for the old one. */
export const withActualDate = (known: Case, form: UploadValues, last_mot: string) =>
  withExpectedDate(known, { ...form, last_mot, dvs_due_date: '' });

export const withDayToDay = (known: Case, form: UploadValues, day_to_day: boolean) =>
  withExpectedDate(known, { ...form, day_to_day });

/** Sets the frequency. The expected date only follows for a first document, or if it is empty. */
export function withFrequency(known: Case, form: UploadValues, frequency: string): UploadValues {
  const { type, newest } = known;
  const field = type.frequency!.field;
  const changed = {
    ...form,
    [field]: frequency,
    ...(field === 'break_test_inteval' && { freg_changed: frequency }),
  };
  const { isMovedByFrequency = ({ last }) => !last } = type;
  const isMoved = isMovedByFrequency(newest) || !form[expectedFieldOf(known.type)];
  return withoutHiddenTick(known, isMoved ? withExpectedDate(known, changed) : changed);
}

/** Whether to offer the new frequency for the whole fleet: it must differ from the one on record. */
export const offersForAll = ({ type, newest }: Case, form: UploadValues) =>
  type.fields.includes('forAll') &&
  Number(form.freg_changed) > 0 &&
  form.break_test_inteval !== asText(newest.frequency);

/** Clears the tick "for all" when it is no longer shown. */
const withoutHiddenTick = (known: Case, form: UploadValues): UploadValues =>
  offersForAll(known, form) ? form : { ...form, for_all: false };

/**
 * Sets the result. A rejected inspection has neither date nor files yet, and changes neither the next date nor the
 * frequency on record. The result of an MOT changes its expected date.
 */
export function withStatus(
  known: Case,
  form: UploadValues,
  field: 'pmi_status' | 'mot_status',
  status: string,
): UploadValues {
  if (status === form[field]) return form;
  const changed = { ...form, [field]: status };
  if (field === 'mot_status') return withExpectedDate(known, { ...changed, expected_mot_value: '' });
  if (status !== 'rejected') return changed;
  return {
    ...changed,
    file: [],
    day_to_day: false,
    for_all: false,
    freg_changed: 0,
    break_test_inteval: asText(known.newest.frequency),
    last_mot: '',
    expectedInspection: '',
  };
}

/** The expected date that the form shows. If nothing has to be entered, that is the one on record. */
export function shownExpectedDate(known: Case, form: UploadValues): string {
  const held = form[expectedFieldOf(known.type)];
  return isFailed(form) ? held : formDay(known.newest.next) || held;
}

/** The fields that the form shows at this moment. */
export function shownFields(known: Case, form: UploadValues): FieldName[] {
  const { type, newest } = known;
  const isShown: Partial<Record<FieldName, boolean>> = {
    last: Boolean(newest.last),
    expected: !type.showsExpected || type.showsExpected(newest, form),
    forAll: offersForAll(known, form),
  };
  // A rejected inspection has neither date nor files yet.
  const fields = isRejected(form) ? type.fields.filter(field => leftOfRejected.includes(field)) : type.fields;
  return fields.filter(field => isShown[field] ?? true);
}

const isRejected = ({ pmi_status }: UploadValues) => pmi_status === 'rejected';
const leftOfRejected: FieldName[] = ['status', 'last', 'expected'];

/** The names of required fields that are empty. A value on record is enough. */
export function missingFields(known: Case, form: UploadValues): string[] {
  const { type, newest } = known;
  const { name, shortName = name, status, frequency } = type;
  const needed: Partial<Record<FieldName, [name: string, value: unknown]>> = {
    status: status && [status.label, form[status.field]],
    expected: [`Expected ${name}`, shownExpectedDate(known, form)],
    actual: [`Actual ${shortName}`, form.last_mot],
    frequency: frequency && ['Frequency', newest.frequency || form[frequency.field]],
    dueDate: [`Last ${name}`, newest.last || form.dvs_due_date],
    file: [type.mostFiles ? 'Documents' : 'Document', form.file.length],
  };
  return (isRejected(form) ? (['status'] as const) : type.needs).flatMap(field => {
    const [missing, value] = needed[field] ?? ['', true];
    return value ? [] : [missing];
  });
}

/** The days that a date field offers. A new document is younger than the last one, and not from the future. */
export function daysOffered({ type, newest }: Case, form: UploadValues, field: FieldName) {
  if (field === 'actual') {
    const last = readDay(newest.last);
    return { minimumDate: last && addDays(last, 1), maximumDate: new Date() };
  }
  // A due date that can be picked lies after the actual date.
  const isAfterActual = type.fields.includes('dueDate');
  return { minimumDate: isAfterActual ? readDay(form.last_mot) : undefined, maximumDate: farAway };
}

/** The form as it is sent: a part for each file, and only ticks that are set. */
export const uploadParts = (form: UploadValues): FormParts =>
  Object.entries(form).flatMap(([name, value]): FormParts => {
    if (Array.isArray(value)) return value.map(file => [name, file]);
    if (typeof value === 'boolean') return value ? [[name, 'true']] : [];
    return [[name, String(value ?? '')]];
  });
