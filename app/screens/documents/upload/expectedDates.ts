import { addMonths, addWeeks, endOfISOWeek, endOfMonth } from 'date-fns';

import { formDay } from '../days';

/** For inspections and brake tests: so many weeks after the Sunday of that week, or with `day_to_day` after the day itself. */
export const getExpectedDate = (actual: Date, weeks: number, day_to_day: boolean) =>
  formDay(addWeeks(day_to_day ? actual : endOfISOWeek(actual), weeks));

/** For an MOT: the end of the month, so many months later. */
export const getExpectedDateForMonth = (actual: Date, months: number) =>
  formDay(endOfMonth(addMonths(actual, months)));

/** For tax: the same day, so many months later. */
export const getExpectedDateForTaxMonth = (actual: Date, months: number) =>
  formDay(addMonths(actual, months));
