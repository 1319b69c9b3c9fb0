import type { FoundVehicle } from '@/services/vehicleEnquiry';
import { readDate, writeDate } from '@/utils/dates';

/** How the form writes dates, and how they are sent. */
export const datePattern = 'dd-MMM-yyyy';

const rewrite = (text: string | undefined, pattern: string) =>
  writeDate(readDate(text, pattern), datePattern);
const fromHistory = (text: string | undefined) => rewrite(text, 'yyyy.MM.dd');

/** The fields that a look-up fills in. An MOT record without a model is ignored. */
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
