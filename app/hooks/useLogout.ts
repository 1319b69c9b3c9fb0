import { useState } from 'react';

import { logoutActiveAccount } from '@/services/authService/logoutActiveAccount';
import { rememberAccount } from '@/store/rememberAccount';

/** For every "Logout": it may take a while, since reports that wait are sent first. */
export function useLogout() {
  const [isLeaving, setIsLeaving] = useState(false);

  /** Gives whether the account has left. */
  async function logOut(): Promise<boolean> {
    setIsLeaving(true);
    const isStillActive = rememberAccount();
    await logoutActiveAccount();
    setIsLeaving(false);
    return !isStillActive();
  }

  return { isLeaving, logOut };
}
