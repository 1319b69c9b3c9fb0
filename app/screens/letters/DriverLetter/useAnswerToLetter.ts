import { useState } from 'react';

import { useOwnRoute } from '@/hooks/useOwnRoute';
import { sayWhyAfter, useSave } from '@/hooks/useSave';
import { resetTo, screens } from '@/navigation';
import { toasting } from '@/platform/toasts';
import { signOnce } from '@/services/api';
import { authService } from '@/services/authService';
import { updateActiveUserData } from '@/store/slices/authSlice';
import { store } from '@/store/store';

import { isOverOpenWork } from './isOverOpenWork';

/** The next start would open the answered letter again. Another one that waits comes with the next account record. */
function forgetLetters() {
  const { user, ...account } = store.getState().auth.activeUserData;
  if (!user) return;
  const letters = { notification_letter: null, infringements_letter: null };
  store.dispatch(updateActiveUserData({ ...account, user: { ...user, ...letters } }));
}

/**
 * Sends what a driver answers to a letter. Then the account is asked for again, since the next letter may wait in it.
 * Should that fail, the answer is taken all the same: another try only asks for the account.
 */
export function useAnswerToLetter() {
  const { isSaving, save } = useSave();
  const [isTaken, setIsTaken] = useState(false);
  const route = useOwnRoute();

  const loadAccount = () =>
    save({
      isQuestion: true,
      send: async () => {
        const answer = await authService.getActiveUserData();
        if (answer?.status !== 200) throw answer;
      },
      onSaved: (_, isHere) => {
        if (!isHere) return;
        if (route.isFocused() && !isOverOpenWork()) resetTo(screens.loader);
        else route.close();
      },
      onRefused(_, isHere) {
        forgetLetters();
        if (isHere) toasting.showToast('Your answer was sent. Please try again to go on.');
      },
    });

  /** `isAnswered` is that of `signOnce`, `keep` that of `useSave`. */
  const answer = (send: () => Promise<unknown>, isAnswered: () => Promise<boolean>, keep: () => void) =>
    save({
      send: () => signOnce(send(), isAnswered),
      onSaved: words => {
        toasting.showToast(words);
        setIsTaken(true);
        void loadAccount();
      },
      onRefused: sayWhyAfter('Your answer to the letter was not sent.'),
      keep,
    });

  return { isSending: isSaving, isTaken, answer, goOn: loadAccount };
}
