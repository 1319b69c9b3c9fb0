import type { InductionValues } from '@/records/induction';
import { formatDateToDMY, readDate, readIsoDate } from '@/utils/dates';

/** Gives the text of a cell. */
export type Cell = (values: InductionValues) => string;

/** The value of a field. Lists are written without blanks: "Asthma,Stroke". */
export const text =
  (name: string): Cell =>
  values =>
    String(values[name] ?? '');

/** "5/3/2024" for any date that the back end has stored. Other texts stay as they are. */
export function showDay(saved: string): string {
  if (/^\d{1,2}\/\d{1,2}\/\d{4}$/.test(saved)) return saved;
  const [year, month, day] = saved.split('/').map(Number);
  const date = readDate(`${year}/${month}/${day}`, 'yyyy/M/d') ?? readIsoDate(saved);
  return formatDateToDMY(date) || saved;
}

export const day =
  (name: string): Cell =>
  values =>
    showDay(text(name)(values));
