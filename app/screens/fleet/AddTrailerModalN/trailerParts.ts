import { UserRole } from '@/constants/userRoles';
import type { AccountUser } from '@/records/account';
import type { Id } from '@/records/common';
import type { MotHistoryRecord } from '@/records/government';
import { readDate, writeDate } from '@/utils/dates';
import type { FormParts } from '@/utils/formParts';

/** All of them are sent, also those that nobody fills in. */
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

/** What a form gains while it is filled in. */
export type TrailerValues = typeof newTrailer & { client_name?: string; mot?: string };

const inHistory = 'yyyy.MM.dd';
const rewrite = (text: string | undefined) => writeDate(readDate(text, inHistory), 'dd/MM/yyyy');

/** What a look-up fills in. */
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

/** The body of the save. Names occur in it several times; the back end knows which one counts. */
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
