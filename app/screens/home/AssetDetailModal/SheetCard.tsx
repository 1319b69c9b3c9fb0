import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { CardHeading } from '@/components/text/CardHeading';
import { ThemedText } from '@/components/text/ThemedText';
import { colors, fonts, gap, radius, spacing } from '@/theme';

type Props = {
  title?: string;
  /** Stands at the end of the title's line. */
  action?: ReactNode;
  children: ReactNode;
};

/** A card with facts in the sheet. */
export const SheetCard = ({ title, action, children }: Props) => (
  <View style={styles.card}>
    {title && (
      <View style={styles.head}>
        <CardHeading>{title}</CardHeading>
        {action}
      </View>
    )}
    {children}
  </View>
);

type FactRowProps = { label: string; value: string; isMissing?: boolean };

export const FactRow = ({ label, value, isMissing }: FactRowProps) => (
  <View style={styles.fact}>
    <ThemedText color={colors.textGrey} fontFamily={fonts.ltHeavy} fontSize="small">
      {label}
    </ThemedText>
    <ThemedText
      color={isMissing ? colors.textGrey : colors.primary}
      fontSize="body"
      textAlign="right"
      style={styles.value}
    >
      {value}
    </ThemedText>
  </View>
);

const styles = StyleSheet.create({
  card: { gap: gap.parts, padding: spacing(4), borderRadius: radius.panel, backgroundColor: colors.gray },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  fact: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: spacing(4) },
  value: { flexShrink: 1 },
});
