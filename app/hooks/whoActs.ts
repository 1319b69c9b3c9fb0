import { createContext, useCallback, useContext } from 'react';

import type { Id } from '@/records/common';
import { rememberAccount } from '@/store/rememberAccount';
import { activeUserId } from '@/store/selectors';
import type { RootState } from '@/store/store';

/** Whose work a screen holds: the fleet account's, or on the drivers' network the acting profile's. */
export const WhoActs = createContext<(state: RootState) => Id | undefined>(activeUserId);

/** `rememberAccount` for the account or profile that works on this screen. */
export function useRememberAccount() {
  const whoActs = useContext(WhoActs);
  return useCallback(() => rememberAccount(whoActs), [whoActs]);
}
