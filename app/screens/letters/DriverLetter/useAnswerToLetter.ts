import { useState } from 'react';

import { useOwnRoute } from '@/hooks/useOwnRoute';
import { sayWhyAfter, useSave } from '@/hooks/useSave';
import { isOverOpenWork, resetTo, screens } from '@/navigation';
import { toasting } from '@/platform/toasts';
import { signOnce } from '@/services/api';
import { authService } from '@/services/authService';
import { updateActiveUserData } from '@/store/slices/authSlice';
import { store } from '@/store/store';

/**
 * Removes the answered letter from the account's record: the next start would open it again. If another one waits, it
 * comes with the next record.
 */
function forgetLetters() {
  const { user, ...account } = store.getState().auth.activeUserData;
  if (!user) return;
  const letters = { notification_letter: null, infringements_letter: null };
  store.dispatch(updateActiveUserData({ ...account, user: { ...user, ...letters } }));
}

/**
 * Sends the driver's answer to a letter, then loads the account, in which the next letter may wait. If only that fails,
 * the answer counts, and another try only loads the account.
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
      onSaved: (_, { isHere }) => {
        if (!isHere) return;
        if (route.isFocused() && !isOverOpenWork()) resetTo(screens.loader);
        else route.close();
      },
      onRefused(_, { isHere }) {
        forgetLetters();
        if (isHere) toasting.showToast('Your answer was sent. Please try again to go on.');
      },
    });

  /** For `isAnswered` see `signOnce`, for `keep` see `useSave`. */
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
