import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import { ThemedText } from '@/components/text/ThemedText';
import { colors, fonts, spacing } from '@/theme';

export type Fact = { label: string; value: string };

/** What a report or a check is about: labels over their values, in two columns. */
export const FactsGrid = memo(function FactsGrid({ facts }: { facts: Fact[] }) {
  return (
    <View style={styles.grid}>
      {facts.map(({ label, value }) => (
        <View key={label} style={styles.cell}>
          <ThemedText color={colors.textGrey} fontSize={12}>
            {label}
          </ThemedText>
          <ThemedText color={colors.darkCharcol} fontFamily={fonts.ltHeavy}>
            {value}
          </ThemedText>
        </View>
      ))}
    </View>
  );
});

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', rowGap: spacing(3) },
  cell: { width: '50%', gap: 2, paddingRight: spacing(2) },
});
