import type { RecordForm, Rule } from '@/hooks/useRecordForm';
import { newAccountEmailPattern } from '@/utils/emailPattern';

export const emailRule = {
  field: 'email' as const,
  isMet: ({ email }: { email: string }) => newAccountEmailPattern.test(email),
  message: 'Please enter a valid email format',
};

/** The field for the e-mail address of a new account, with its error. */
export const emailField = <Values extends { email: string }>(
  label: string,
  { values, broken }: RecordForm<Values>,
) => ({
  key: 'email' as const,
  label,
  autoCapitalize: 'none' as const,
  keyboardType: 'email-address' as const,
  error: values.email ? broken.find(({ field }) => field === 'email')?.message : undefined,
});

export const passwordField = (label: string, isDisabled?: boolean) => ({
  key: 'password' as const,
  label,
  isSecure: true,
  isDisabled,
  autoCapitalize: 'none' as const,
  // Otherwise the device would fill in the user's own address for the new account.
  autoComplete: 'new-password' as const,
});

const shortestNumber = 3;

/** The rules for a company's number. */
export const numberRules = [
  {
    field: 'company_number' as const,
    isMet: ({ company_number }: { company_number: string }) => company_number !== '',
    message: 'Please enter Company Number',
  },
  {
    field: 'company_number' as const,
    isMet: ({ company_number }: { company_number: string }) => company_number.length >= shortestNumber,
    message: 'Company Number must be minimum 3 characters',
  },
] satisfies Rule<{ company_number: string }>[];
