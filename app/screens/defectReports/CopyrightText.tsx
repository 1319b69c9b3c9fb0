import { ThemedText } from '@/components/text/ThemedText';
import { colors, textSize } from '@/theme';

/** The last line of report screens. */
export function CopyrightText() {
  return (
    <ThemedText fontSize={textSize.label} color={colors.textGrey} textAlign="center">
      © {new Date().getFullYear()} Drovik
    </ThemedText>
  );
}
