import { UserRole } from '@/constants/userRoles';
import type { AccountUser } from '@/records/account';
import type { Id } from '@/records/common';
import type { MotHistoryRecord } from '@/records/government';
import { readDate, writeDate } from '@/utils/dates';
import type { FormParts } from '@/utils/formParts';

/** All fields are sent, even those that the form doesn't show. */
export const newTrailer = {
  registration_number: '',
  make: '',
  model: '',
  ownership_type: '',
  wheel_plan: '',
  status: 'active',
  client_id: '' as Id,
  last_mot: '',
  next_mot: '',
  year_of_registration: '',
  manufacturer: '',
};

/** The values of the form, with those that are added while it is being filled in. */
export type TrailerValues = typeof newTrailer & { client_name?: string; mot?: string };

const inHistory = 'yyyy.MM.dd';
const rewrite = (text: string | undefined) => writeDate(readDate(text, inHistory), 'dd/MM/yyyy');

/** The fields that a look-up fills in. */
export function foundFacts({
  make,
  registrationDate,
  annualTests,
}: MotHistoryRecord): Partial<TrailerValues> {
  const [test] = annualTests ?? [];
  return {
    make,
    last_mot: rewrite(test?.testDate),
    next_mot: rewrite(test?.expiryDate),
    year_of_registration: writeDate(readDate(registrationDate, inHistory), 'yyyy'),
    mot: rewrite(test?.testDate),
  };
}

/** The body of the request. Some names occur several times, as the back end expects. */
export function trailerParts(
  user: AccountUser | undefined,
  values: TrailerValues,
  found: MotHistoryRecord | undefined,
): FormParts {
  const parts: [string, string | number | undefined][] = [
    ['client_id', user?.role === UserRole.Installer ? undefined : user?.signatory?.client_id],
    ...Object.entries(values),
    ['next_mot', rewrite(found?.annualTests?.[0]?.expiryDate) || undefined],
    ['year_of_registration', found?.registrationDate],
    ['make', found?.make || undefined],
    ['client_id', user?.role === UserRole.Client ? user.id : undefined],
  ];
  return parts.flatMap(([name, value]) => (value === undefined ? [] : [[name, String(value)]]));
}
