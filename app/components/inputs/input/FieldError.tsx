import { useEffect } from 'react';

import { ThemedText } from '@/components/text/ThemedText';
import { announce } from '@/platform/announce';
import { colors } from '@/theme';

type Props = { id: string; error?: string; color?: string };

/** The line below a field that says what is wrong; nothing without an error. */
export function FieldError({ id, error, color = colors.errorRed }: Props) {
  useEffect(() => {
    if (error) announce(error);
  }, [error]);
  if (!error) return null;
  return (
    <ThemedText id={id} role="alert" accessibilityLiveRegion="polite" fontSize="small" color={color}>
      {error}
    </ThemedText>
  );
}

/** Tells screen readers whether a field must be filled in, and what its `FieldError` says. */
export const fieldState = (errorId: string, error?: string, isRequired?: boolean) => ({
  'aria-required': isRequired,
  'aria-invalid': error ? true : undefined,
  'aria-describedby': error ? errorId : undefined,
  // Phones know none of the above: they read this text after the field's name.
  accessibilityHint: [isRequired && 'Required', error].filter(Boolean).join('. ') || undefined,
});
