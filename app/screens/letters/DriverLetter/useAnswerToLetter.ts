import { useState } from 'react';

import { useOwnRoute } from '@/hooks/useOwnRoute';
import { sayWhyAfter, useSave } from '@/hooks/useSave';
import { resetTo, screens } from '@/navigation';
import { showToast } from '@/platform/toasts';
import { authService } from '@/services/authService';
import { updateActiveUserData } from '@/store/slices/authSlice';
import { store } from '@/store/store';
import { refreshAccount } from '@/services/authService/refreshAccount';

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
        if (isHere) showToast('Your answer was sent. Please try again to go on.');
      },
    });

  /** `keep` is that of `useSave`. */
  const answer = (send: () => Promise<unknown>, keep: () => void) =>
    save({
      send,
      onSaved: () => {
        setIsTaken(true);
        void loadAccount();
      },
      onRefused(...refusal) {
        sayWhyAfter('Your answer to the letter was not sent.')(...refusal);
        // An answer that was lost on its way back may have been taken: the account doesn't carry the letter then.
        refreshAccount();
      },
      keep,
    });

  return { isSending: isSaving, isTaken, answer, goOn: loadAccount };
}
