import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';

import { ButtonWidget, type ButtonWidgetProps } from '@/components/buttons/ButtonWidget';
import { ThemedText } from '@/components/text/ThemedText';
import { colors, fonts, gap, radius, shadows, spacing, thumb, widthRatio } from '@/theme';

import { showDay, type DayText } from '../days';

/** A card with a document's type, its dates and its buttons. */
export const DocumentCard = ({ heading, children }: PropsWithChildren<{ heading?: string }>) => (
  <View style={styles.card}>
    <ThemedText accessibilityRole="header" fontFamily={fonts.ltHeavy} fontSize="name">
      {heading}
    </ThemedText>
    {children}
  </View>
);

type DateLineProps = {
  label: string;
  day: DayText;
  isOverdue?: boolean;
  /** Puts the date below its label, where there isn't room for both in a line. */
  isNarrow?: boolean;
};

/** A date with its label; nothing without a date. */
export function DateLine({ label, day, isOverdue, isNarrow }: DateLineProps) {
  const text = showDay(day);
  if (!text) return null;
  return (
    <ThemedText
      color={isOverdue ? colors.white : colors.textGrey}
      style={[styles.line, isOverdue && styles.overdue]}
    >
      {label}
      {isNarrow ? '\n' : ' '}
      <ThemedText color={isOverdue ? colors.white : colors.primary}>{text}</ThemedText>
    </ThemedText>
  );
}

/** Puts buttons side by side. */
export const CardActions = ({ children }: PropsWithChildren) => (
  <View style={styles.actions}>{children}</View>
);

export const CardAction = (props: ButtonWidgetProps) => (
  <ButtonWidget borderRadius={2} fontSize="body" {...props} style={styles.action} />
);

const styles = StyleSheet.create({
  card: {
    ...shadows[3],
    alignSelf: 'center',
    gap: gap.words,
    width: widthRatio(90),
    padding: widthRatio(4),
    borderRadius: radius.card,
    backgroundColor: colors.white,
  },
  line: { alignSelf: 'flex-start' },
  overdue: {
    paddingHorizontal: spacing(2),
    paddingVertical: spacing(0.5),
    borderRadius: 4,
    backgroundColor: colors.red3,
  },
  actions: { flexDirection: 'row', gap: spacing(2.5) },
  action: { flex: 1, height: 'auto', minHeight: thumb },
});
