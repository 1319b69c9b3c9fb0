import type { RecordForm, Rule } from '@/hooks/useRecordForm';

/** Those who have an address sign up with a wider pattern; an account that is made for others keeps to this one. */
const emailPattern = /^[a-zA-Z0-9._%+-]+@[a-zA-Z0-9.-]+\.[a-zA-Z]{2,}$/;

export const emailRule = {
  field: 'email' as const,
  isMet: ({ email }: { email: string }) => emailPattern.test(email),
  message: 'Please enter a valid email format',
};

/** The login address of a new account, with what is wrong with it. */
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
  // Otherwise a device offers the user's own, and the account gets it.
  autoComplete: 'new-password' as const,
});

const shortestNumber = 3;

/** Of a company's registration. */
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
