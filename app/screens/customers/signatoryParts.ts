import { UserRole } from '@/constants/userRoles';
import type { AccountUser } from '@/records/account';
import type { FormParts } from '@/utils/formParts';

type Values = Record<string, string | boolean | undefined>;

/** The form as it is sent. Switches only while they are on; a company's own account adds itself as the customer. */
export const signatoryParts = (values: Values, user: AccountUser | undefined): FormParts => [
  ...Object.entries(values)
    .filter(([, value]) => value !== false)
    .map(([name, value]): FormParts[number] => [name, String(value ?? '')]),
  ...(user?.role === UserRole.Client ? ([['client_id', String(user.id)]] as FormParts) : []),
];
