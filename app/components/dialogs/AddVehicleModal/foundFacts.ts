import type { FoundVehicle } from '@/services/vehicleEnquiry';
import { readDate, writeDate } from '@/utils/dates';

/** How the form holds its dates, and how they are sent. */
export const datePattern = 'dd-MMM-yyyy';

const rewrite = (text: string | undefined, pattern: string) =>
  writeDate(readDate(text, pattern), datePattern);
const fromHistory = (text: string | undefined) => rewrite(text, 'yyyy.MM.dd');

/** What a look-up fills in. Of an MOT record without a model nothing is taken. */
export function foundFacts({ enquiry, mot }: FoundVehicle, isShort: boolean) {
  const { make, colour: color, monthOfFirstRegistration, taxDueDate } = enquiry;
  const hasMot = Boolean(mot?.model);
  const [test] = mot?.annualTests ?? [];
  return {
    make,
    color,
    year_of_registration: monthOfFirstRegistration?.split('-')[0],
    ...((hasMot || !isShort) && { next_tax: rewrite(taxDueDate, 'yyyy-MM-dd') }),
    ...(hasMot && {
      model: mot?.model,
      last_mot: fromHistory(test?.testDate),
      next_mot: fromHistory(test?.expiryDate) || fromHistory(mot?.annualTestExpiryDate),
    }),
  };
}
