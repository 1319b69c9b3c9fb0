import { useState } from 'react';

import { logoutActiveAccount } from '@/services/authService/logoutActiveAccount';
import { rememberAccount } from '@/store/rememberAccount';

/** For every "Logout" button. It may take a while: reports that wait are sent first. */
export function useLogout() {
  const [isLeaving, setIsLeaving] = useState(false);

  /** Tells whether the account has left. */
  async function logOut(): Promise<boolean> {
    setIsLeaving(true);
    const isStillActive = rememberAccount();
    await logoutActiveAccount();
    setIsLeaving(false);
    return !isStillActive();
  }

  return { isLeaving, logOut };
}
