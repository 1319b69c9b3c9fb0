import { getISOWeek, getISOWeekYear } from 'date-fns';

/** The age of a tyre is the week and year in which it was made: 1023 is week 10 of 2023. */
const read = (age: unknown) => {
  const [, week, year] = /^(\d\d)(\d\d)$/.exec(String(age ?? '')) ?? [];
  return week ? { week: Number(week), year: 2000 + Number(year) } : undefined;
};

export const isWholeAge = (age: unknown) => Boolean(read(age));

/** Whether the week exists and isn't in the future. */
export function isPossibleAge(age: string, today = new Date()): boolean {
  const made = read(age);
  if (!made || made.week > 53) return false;
  const thisYear = getISOWeekYear(today);
  return made.year < thisYear || (made.year === thisYear && made.week <= getISOWeek(today));
}

export function isDecadeOld(age: unknown, today = new Date()): boolean {
  const made = read(age);
  return Boolean(made) && today.getFullYear() - made!.year >= 10;
}
