import { StyleSheet, View } from 'react-native';

import { CardHeading } from '@/components/text/CardHeading';
import { FactsGrid } from '@/components/lists/FactsGrid';
import { colors, gap, widthRatio } from '@/theme';

export type Fact = [label: string, value: string | number | null | undefined];

type Props = { title?: string; facts: Fact[] };

/** Facts about a report of wheels, or about one of its readings. */
export const ReportFacts = ({ title, facts }: Props) => (
  <View style={styles.facts}>
    {title && <CardHeading color={colors.primary}>{title}</CardHeading>}
    <FactsGrid facts={facts.map(([label, value]) => ({ label, value: String(value ?? '') }))} />
  </View>
);

const styles = StyleSheet.create({
  facts: { gap: gap.words, padding: widthRatio(4) },
});
