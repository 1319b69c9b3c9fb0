import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { ThemedText } from '@/components/text/ThemedText';
import { Touchable } from '@/components/buttons/Touchable';
import { colors, fonts, gap, heightRatio, radius, shadows, widthRatio } from '@/theme';

type Props = {
  title: ReactNode;
  /** The lines below the title: a text at the left, and maybe one at the right. Empty lines are left out. */
  lines: [left: ReactNode, right?: ReactNode][];
  onPress?: () => void;
  /** Stands at the left end. */
  picture?: ReactNode;
  /** Stands at the right end, within the part that can be pressed. */
  icon?: ReactNode;
  /** A separate button beside that part. */
  action?: ReactNode;
};

/** A row of a list as a card: a report, but also a driver, a customer or whatever has a name and a few lines. */
export const ReportRow = ({ title, lines, onPress, picture, icon, action }: Props) => (
  <View style={styles.card}>
    <Touchable isDisabled={!onPress} onPress={onPress} style={styles.report}>
      {picture}
      <View style={styles.texts}>
        <ThemedText fontFamily={fonts.ltHeavy} fontSize="lead">
          {title}
        </ThemedText>
        {lines
          .filter(texts => texts.some(Boolean))
          .map(([left, right], index) => (
            <View key={index} style={styles.line}>
              <ThemedText fontSize="small" color={colors.textGrey} style={styles.left}>
                {left}
              </ThemedText>
              <ThemedText fontSize="small" color={colors.textGrey}>
                {right}
              </ThemedText>
            </View>
          ))}
      </View>
      {icon}
    </Touchable>
    {action}
  </View>
);

const styles = StyleSheet.create({
  card: {
    ...shadows[2],
    flexDirection: 'row',
    alignItems: 'center',
    gap: gap.columns,
    width: widthRatio(92),
    paddingHorizontal: widthRatio(4),
    borderWidth: 1,
    borderColor: colors.borderGrey,
    borderRadius: radius.card,
    backgroundColor: colors.white,
  },
  report: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: gap.columns,
    paddingVertical: heightRatio(1.5),
  },
  texts: { flex: 1, gap: gap.lines },
  line: { flexDirection: 'row', gap: widthRatio(2) },
  left: { flex: 1 },
});
