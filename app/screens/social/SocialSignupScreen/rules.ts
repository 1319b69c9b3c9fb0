import type { Rule } from '@/hooks/useRecordForm';
import type { SocialSignupForm } from '@/records/social';
import { emailPattern } from '@/utils/emailPattern';

/** The fields of the first step. */
export type Person = Pick<SocialSignupForm, 'full_name' | 'email' | 'password' | 'confirm_password'>;

export const mostLetters = { full_name: 50, email: 254, password: 128, confirm_password: 128 };

/** Of each field, the first rule that doesn't hold is shown. */
export const rules: Rule<Person>[] = [
  { field: 'full_name', isMet: ({ full_name }) => full_name !== '', message: 'Full name is required' },
  {
    field: 'full_name',
    isMet: ({ full_name }) => normalName(full_name).length >= 2,
    message: 'Full name must be at least 2 characters long',
  },
  { field: 'email', isMet: ({ email }) => email !== '', message: 'Email is required' },
  {
    field: 'email',
    isMet: ({ email }) => emailPattern.test(email),
    message: 'Please enter a valid email address',
  },
  { field: 'password', isMet: ({ password }) => password !== '', message: 'Password is required' },
  {
    field: 'password',
    isMet: ({ password }) => password.length >= 8,
    message: 'Password must be at least 8 characters long',
  },
  {
    field: 'confirm_password',
    isMet: ({ confirm_password }) => confirm_password !== '',
    message: 'Confirm password is required',
  },
  {
    field: 'confirm_password',
    isMet: ({ password, confirm_password }) => password === confirm_password,
    message: 'Passwords do not match',
  },
];

/** Leaves only letters and white space in a name. */
export const cleanName = (typed: string) => typed.replace(/[^a-z\s]/gi, '');

/** Leaves one blank between two words. */
export const normalName = (name: string) => name.trim().replace(/\s+/g, ' ');

export const cleanEmail = (typed: string) => typed.trim().toLowerCase();
