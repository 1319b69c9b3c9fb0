import { useState } from 'react';

import { logoutActiveAccount } from '@/services/authService/logoutActiveAccount';

/** For every "Logout": it may take a while, since reports that wait are sent first. */
export function useLogout() {
  const [isLeaving, setIsLeaving] = useState(false);

  async function logOut() {
    setIsLeaving(true);
    await logoutActiveAccount();
    setIsLeaving(false);
  }

  return { isLeaving, logOut };
}
