import { UserRole } from '@/constants/userRoles';
import type { AccountUser } from '@/records/account';
import type { FormParts } from '@/utils/formParts';

type Values = Record<string, string | boolean | undefined>;

/** The entries in their order; a switch only while it is on. A company names itself as the customer, after them. */
export const signatoryParts = (values: Values, user: AccountUser | undefined): FormParts => [
  ...Object.entries(values)
    .filter(([, value]) => value !== false)
    .map(([name, value]): FormParts[number] => [name, String(value ?? '')]),
  ...(user?.role === UserRole.Client ? ([['client_id', String(user.id)]] as FormParts) : []),
];
