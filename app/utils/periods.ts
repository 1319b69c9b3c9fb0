type Value = number | string | null;

/** Year and month of the oldest record that there is. */
export type OldestPeriod = { oldest_year?: Value; oldest_month?: Value };

const range = (first: number, last: number) =>
  Array.from({ length: Math.max(0, last - first + 1) }, (_, index) => first + index);

/** Oldest first. */
export const yearsWithRecords = ({ oldest_year }: OldestPeriod, today = new Date()) =>
  oldest_year ? range(Number(oldest_year), today.getFullYear()) : [];

/** The months of a year that can have records. */
export function getMonthsForYear(
  year: number,
  { oldest_year, oldest_month }: OldestPeriod,
  today = new Date(),
) {
  const first = year === Number(oldest_year) ? Number(oldest_month) || 1 : 1;
  return range(first, year === today.getFullYear() ? today.getMonth() + 1 : 12);
}
