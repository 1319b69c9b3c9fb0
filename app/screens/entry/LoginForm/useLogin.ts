import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';

import { toasting } from '@/platform/toasts';
import { answerOf, refusalText } from '@/services/api';
import { authService } from '@/services/authService';
import { checkAppNetwork2 } from '@/services/checkNetwork/checkAppNetwork';
import { sameId } from '@/records/common';
import { addLoginDetail, forgetLoginDetail } from '@/store/slices/appSlice';
import { store } from '@/store/store';

const wrongLogin = 'Username or Password incorrect';

export type LoginOptions = {
  offlineText: string;
  /** Called instead of signing in, if the account is signed in on this device already. */
  onKnownAccount?: () => void;
};

/** Signs an account in, after which the loader takes over. Leaving the screen gives the login up. */
export function useLogin({ offlineText, onKnownAccount }: LoginOptions) {
  const navigation = useNavigation();
  const [isBusy, setIsBusy] = useState(false);
  const tell = (text: string | undefined) => navigation.isFocused() && toasting.showToast(text);

  async function logIn(username: string, password: string) {
    const known = store.getState().auth.allLoggedInUsers.filter(account => account.access_token);
    if (onKnownAccount && known.some(account => account.user.email === username)) {
      onKnownAccount();
      return;
    }
    if (!(await checkAppNetwork2())) {
      tell(offlineText);
      return;
    }
    if (!navigation.isFocused()) return;
    const answer = await authService.loginViaEmailPassword(username, password, navigation.isFocused);
    if (!answer) {
      tell(offlineText);
      return;
    }
    if (answer.status !== 200) {
      tell((Number(answer.status) === 400 && refusalText(answer)) || wrongLogin);
      return;
    }
    if (onKnownAccount && known.some(account => sameId(account.user.id, answer.user?.id))) {
      onKnownAccount();
      return;
    }
    const remembers = store.getState().app.isRememberMeWholeApp;
    store.dispatch(remembers ? addLoginDetail({ username, password }) : forgetLoginDetail(username));
  }

  /** An error of the server doesn't mean that the password is wrong. */
  const textOf = (failure: unknown) =>
    refusalText(failure) || (Number(answerOf(failure)?.status) < 500 ? wrongLogin : offlineText);

  async function submit(username: string, password: string) {
    if (isBusy) return;
    setIsBusy(true);
    await logIn(username, password).catch(failure => tell(textOf(failure)));
    setIsBusy(false);
  }

  return { isBusy, submit };
}
