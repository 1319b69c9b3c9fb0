import { emailPattern } from '@/utils/emailPattern';

export type SignupForm = {
  email: string;
  password: string;
  confirm_password: string;
  first_name: string;
  last_name: string;
};

export const emptyForm: SignupForm = {
  email: '',
  password: '',
  confirm_password: '',
  first_name: '',
  last_name: '',
};

const shortestPassword = 6;

type Check = (form: SignupForm) => string | undefined;

const checks: Partial<Record<keyof SignupForm, Check>> = {
  email: ({ email }) => {
    if (!email) return 'Required';
    return emailPattern.test(email.trim()) ? undefined : 'Invalid email';
  },
  password: ({ password }) => {
    if (!password) return 'Password is Required';
    return password.length < shortestPassword ? 'Password must be at least 6 characters' : undefined;
  },
  confirm_password: ({ password, confirm_password }) => {
    if (!confirm_password) return 'Confirm password is required';
    return confirm_password === password ? undefined : 'Passwords must match';
  },
};

/** The errors of the form, by field. */
export function errorsOf(form: SignupForm): Partial<SignupForm> {
  const found = Object.entries(checks).map(([field, check]) => [field, check(form)]);
  return Object.fromEntries(found.filter(([, message]) => message));
}

export const isComplete = (form: SignupForm) =>
  Object.keys(errorsOf(form)).length === 0 && form.first_name !== '' && form.last_name !== '';
