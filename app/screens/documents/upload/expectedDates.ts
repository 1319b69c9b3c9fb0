import { addMonths, addWeeks, endOfISOWeek, endOfMonth } from 'date-fns';

import { formDay } from '../days';

/** Inspections and brake tests: that many weeks after the Sunday that ends the week, or after the day itself. */
export const getExpectedDate = (actual: Date, weeks: number, day_to_day: boolean) =>
  formDay(addWeeks(day_to_day ? actual : endOfISOWeek(actual), weeks));

/** MOT: the end of the month that many months later. */
export const getExpectedDateForMonth = (actual: Date, months: number) =>
  formDay(endOfMonth(addMonths(actual, months)));

/** Tax: the same day that many months later. */
export const getExpectedDateForTaxMonth = (actual: Date, months: number) =>
  formDay(addMonths(actual, months));
