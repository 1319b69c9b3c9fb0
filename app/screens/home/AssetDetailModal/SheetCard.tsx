import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { CardHeading } from '@/components/text/CardHeading';
import { ThemedText } from '@/components/text/ThemedText';
import { colors, fonts, spacing, widthRatio } from '@/theme';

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
    <ThemedText color={colors.textGrey} fontFamily={fonts.ltHeavy} fontSize={13}>
      {label}
    </ThemedText>
    <ThemedText
      color={isMissing ? colors.textGrey : colors.primary}
      fontSize={14}
      textAlign="right"
      style={styles.value}
    >
      {value}
    </ThemedText>
  </View>
);

const styles = StyleSheet.create({
  card: { gap: spacing(3), padding: spacing(4), borderRadius: widthRatio(4), backgroundColor: colors.gray },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  fact: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: spacing(4) },
  value: { flexShrink: 1 },
});
