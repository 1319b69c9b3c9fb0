import { StyleSheet, View } from 'react-native';

import { StepCard } from '@/components/layout/StepCard';
import { ThemedText } from '@/components/text/ThemedText';
import { colors, fonts, gap, radius, widthRatio } from '@/theme';
import { hexToRgba } from '@/utils/colors';

/**
 * Shown instead of a form if the document isn't due yet. `lines` say since when and until when the present one is valid.
 */
export const NotEligibleBanner = ({ lines = [] }: { lines?: string[] }) => (
  <StepCard>
    <View role="alert" style={styles.banner}>
      <ThemedText color={colors.errorRed} fontFamily={fonts.ltHeavy} fontSize="name" textAlign="center">
        Not eligible at this moment.
      </ThemedText>
      {lines.map(line => (
        <ThemedText key={line} color={colors.errorRed} textAlign="center">
          {line}
        </ThemedText>
      ))}
    </View>
  </StepCard>
);

const styles = StyleSheet.create({
  banner: {
    gap: gap.lines,
    padding: widthRatio(5),
    borderWidth: 1,
    borderColor: colors.errorRed,
    borderRadius: radius.card,
    backgroundColor: hexToRgba(colors.errorRed, 0.1),
  },
});
