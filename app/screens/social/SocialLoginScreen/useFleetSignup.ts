import { useState } from 'react';

import type { useSave } from '@/hooks/useSave';
import { navigate, socialScreens } from '@/navigation';
import { showAlert } from '@/platform/dialogs';
import type { AccountUser } from '@/records/account';
import { answerOf } from '@/services/api';
import { socialRefusal, socialService } from '@/services/socialService';
import { credentials } from '@/store/credentials';

/** Signs up with the data of a fleet account. Missing ones, such as the password, are left out. */
async function signUp({ id, full_name, username, email }: AccountUser) {
  const password = (await credentials.ofAccount(id)) ?? undefined;
  return socialService.signup({
    full_name,
    username,
    email,
    password,
    confirm_password: password,
    drovik: 1,
  });
}

/** Makes or opens the network's account of a fleet account, one at a time. */
export function useFleetSignup(save: ReturnType<typeof useSave>['save']) {
  const [isOpen, setIsOpen] = useState(false);
  const [busy, setBusy] = useState<AccountUser>();
  const close = () => setIsOpen(false);

  function signUpByHand() {
    close();
    navigate(socialScreens.signup);
  }

  async function onPick(user: AccountUser) {
    if (!user.email || !user.full_name)
      return showAlert('Error', 'Selected user is missing required information (email or full name).');
    setBusy(user);
    await save({
      send: () => signUp(user),
      onSaved: close,
      onRefused: (refusal, { isHere }) => {
        if (!isHere) return;
        const byHand = { text: 'Signup Mannually', onPress: signUpByHand };
        // If nobody has answered, signing up by hand wouldn't help.
        const others = answerOf(refusal) ? [byHand] : [];
        showAlert('Error', socialRefusal(refusal), [{ text: 'Ok' }, ...others]);
      },
    });
    setBusy(undefined);
  }

  return {
    open: () => setIsOpen(true),
    picker: { isOpen, close, busy, onPick: (user: AccountUser) => void onPick(user) },
  };
}
