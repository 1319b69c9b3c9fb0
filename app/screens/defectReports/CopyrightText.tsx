import { ThemedText } from '@/components/text/ThemedText';
import { colors } from '@/theme';

/** The last line of report screens. */
export function CopyrightText() {
  return (
    <ThemedText fontSize="label" color={colors.textGrey} textAlign="center">
      © {new Date().getFullYear()} Drovik
    </ThemedText>
  );
}
