import { StyleSheet, View } from 'react-native';

import { ThemedText } from '@/components/atoms/ThemedText';
import { colors, fonts, spacing, widthRatio } from '@/theme';

import { LabelledText } from './LabelledText';

export type Fact = [label: string, value: string | number | null | undefined];

type Props = { title?: string; facts: Fact[] };

/** What a report of wheels is about, one fact a line. */
export const ReportFacts = ({ title, facts }: Props) => (
  <View style={styles.facts}>
    {title && (
      <ThemedText accessibilityRole="header" fontFamily={fonts.ltHeavy} fontSize={18} color={colors.primary}>
        {title}
      </ThemedText>
    )}
    {facts.map(([label, value]) => (
      <LabelledText key={label} label={label} value={value} color={colors.darkCharcol} />
    ))}
  </View>
);

const styles = StyleSheet.create({
  facts: { gap: spacing(1), padding: widthRatio(4) },
});
