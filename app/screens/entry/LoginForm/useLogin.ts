import { useState } from 'react';

import { toasting } from '@/components/dialogs/toasting';
import { refusalText } from '@/services/api';
import { authService } from '@/services/authService';
import { checkAppNetwork2 } from '@/services/checkNetwork/checkAppNetwork';
import { generalService } from '@/services/generalService';
import { sameId } from '@/records/common';
import { addLoginDetail } from '@/store/slices/appSlice';
import { store } from '@/store/store';

const wrongLogin = 'Username or Password incorrect';

export type LoginOptions = {
  offlineText: string;
  /** Called instead of a login when the account is signed in on this device already. */
  onKnownAccount?: () => void;
};

/** Signs an account in. The loader takes over as soon as it is the active one. */
export function useLogin({ offlineText, onKnownAccount }: LoginOptions) {
  const [isBusy, setIsBusy] = useState(false);

  async function logIn(username: string, password: string) {
    const known = store.getState().auth.allLoggedInUsers.filter(account => account.access_token);
    if (onKnownAccount && known.some(account => account.user.email === username)) {
      onKnownAccount();
      return;
    }
    if (!(await checkAppNetwork2())) {
      toasting.showToast(offlineText);
      return;
    }
    const answer = await authService.loginViaEmailPassword(username, password);
    if (!answer || answer.status !== 200) {
      toasting.showToast(Number(answer?.status) === 400 ? answer?.message : wrongLogin);
      return;
    }
    if (onKnownAccount && known.some(account => sameId(account.user.id, answer.user?.id))) {
      onKnownAccount();
      return;
    }
    const { general, app } = store.getState();
    void generalService.saveFCMToken(general.fcmToken).catch(() => undefined);
    if (app.isRememberMeWholeApp) store.dispatch(addLoginDetail({ username, password }));
  }

  async function submit(username: string, password: string) {
    if (isBusy) return;
    setIsBusy(true);
    await logIn(username, password).catch(failure => toasting.showToast(refusalText(failure) || wrongLogin));
    setIsBusy(false);
  }

  return { isBusy, submit };
}
