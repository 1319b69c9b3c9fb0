import type { AccountSession, AccountUser } from '@/store/records/account';

export const account = (id: number, user: Partial<AccountUser> = {}): AccountSession => ({
  access_token: `token-${id}`,
  user: { id, ...user },
});
