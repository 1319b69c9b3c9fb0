import type { AccountSession, AccountUser } from '@/records/account';

export const account = (id: number, user: Partial<AccountUser> = {}): AccountSession => ({
  access_token: `token-${id}`,
  user: { id, ...user },
});
