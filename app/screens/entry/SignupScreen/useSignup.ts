import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';

import { goBack } from '@/navigation';
import { showAlert } from '@/platform/dialogs';
import { openPopup } from '@/platform/toasts';
import { isFound, refusalText } from '@/services/api';
import { authService } from '@/services/authService';
import { startsWithNumbersOrSpecialChars } from '@/utils/texts';

import type { SignupForm } from './rules';

const shortestUsername = 6;

async function isTaken(username: string): Promise<boolean> {
  const answer = await authService.checkUsernameExists(username);
  return answer !== undefined && answer.status !== 200;
}

/** Makes the account. Then the user signs in on the screen before this one. */
export function useSignup() {
  const navigation = useNavigation();
  const [isSubmitting, setIsSubmitting] = useState(false);
  const fail = (description: string) => openPopup({ title: 'Error', description, status: 'error' });

  function mistakeIn({ first_name, last_name }: SignupForm, username: string): string | undefined {
    if (username.length < shortestUsername) return 'Minimum 6 character username is required.';
    if ([first_name, last_name].some(startsWithNumbersOrSpecialChars))
      return 'First name or last name do not start with numbers or special characters.';
    return undefined;
  }

  async function send(
    { email, password, first_name, last_name }: SignupForm,
    code: string,
    username: string,
  ) {
    const answer = await authService.signup(email, password, first_name, last_name, code, username);
    // Without an answer, the account may still have been made: then the user name, which was free a moment ago, is taken.
    const isIn = answer ? answer.status === 200 : await isFound(isTaken(username));
    if (isIn) {
      showAlert("You're In!", 'Thank you for signing up. Let the journey begin!');
      if (navigation.isFocused()) goBack();
      return;
    }
    if (answer?.status === 400 && answer.data?.msg) {
      openPopup({ title: 'Alert', description: answer.data.msg, status: 'info' });
      return;
    }
    const [firstField] = Object.values(answer?.errors ?? {});
    if (firstField) showAlert('Error', firstField.join(','));
    else fail('Please try again later');
  }

  async function signUp(form: SignupForm, companyCode: string, username: string) {
    const mistake = mistakeIn(form, username);
    if (mistake) {
      fail(mistake);
      return;
    }
    setIsSubmitting(true);
    await send(form, companyCode, username).catch(failure =>
      fail(refusalText(failure) || 'Please try again later'),
    );
    setIsSubmitting(false);
  }

  return { isSubmitting, signUp };
}
