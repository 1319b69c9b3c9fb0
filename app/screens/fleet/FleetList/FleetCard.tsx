import { StyleSheet, View } from 'react-native';

import { ButtonWidget } from '@/components/buttons/ButtonWidget';
import { Touchable } from '@/components/buttons/Touchable';
import { IconWidget } from '@/components/icons/IconWidget';
import { ThemedText } from '@/components/text/ThemedText';
import { colors, fonts, gap, radius, shadows, spacing, thumb, widthRatio } from '@/theme';
import { hexToRgba } from '@/utils/colors';

type Text = string | null | undefined;

export type FleetCardProps = {
  title: Text;
  /** Lines below the title. Empty ones are left out. */
  lines: Text[];
  isActive: boolean;
  /** Text of the badge. */
  status: Text;
  onPress: () => void;
  /** The first button changes the record. A single one stands beside the lines, two stand below. */
  buttons: { text: string; onPress: () => void }[];
};

/** A driver, trailer or vehicle in a list. */
export function FleetCard({ title, lines, isActive, status, onPress, buttons }: FleetCardProps) {
  const isBeside = buttons.length === 1;
  const tint = isActive ? colors.primaryGreen : colors.red2;
  return (
    <View style={styles.card}>
      <Touchable onPress={onPress} style={[styles.record, isBeside && styles.roomy]}>
        <View style={styles.top}>
          <ThemedText fontFamily={fonts.ltHeavy} fontSize="lead" numberOfLines={1} style={styles.title}>
            {title}
          </ThemedText>
          <ThemedText
            color={tint}
            fontFamily={fonts.ltHeavy}
            fontSize="label"
            style={[styles.badge, { backgroundColor: hexToRgba(tint, 0.12) }]}
          >
            {status}
          </ThemedText>
        </View>
        {lines.filter(Boolean).map((line, index) => (
          <ThemedText
            key={index}
            fontSize="small"
            color={colors.textGrey}
            numberOfLines={1}
            style={isBeside && styles.beside}
          >
            {line}
          </ThemedText>
        ))}
      </Touchable>
      <View style={[styles.buttons, isBeside && styles.corner]}>
        {buttons.map(({ text, onPress }, index) => (
          <ButtonWidget
            key={text}
            fontSize="small"
            bg={colors.gray}
            color={colors.primary}
            leftIcon={index === 0 && <IconWidget name="pen" size={3.5} color={colors.primary} />}
            style={[styles.button, isBeside ? styles.small : styles.half]}
            onPress={onPress}
          >
            {text}
          </ButtonWidget>
        ))}
      </View>
    </View>
  );
}

const padding = widthRatio(4);
const smallWidth = widthRatio(24);

const styles = StyleSheet.create({
  card: {
    ...shadows[2],
    width: widthRatio(92),
    padding,
    gap: gap.rows,
    borderWidth: 1,
    borderColor: colors.borderGrey,
    borderRadius: radius.card,
    backgroundColor: colors.white,
  },
  record: { gap: gap.lines },
  // As high as the badge with the button below it.
  roomy: { minHeight: 82 },
  top: { flexDirection: 'row', alignItems: 'center', gap: widthRatio(2) },
  title: { flex: 1 },
  badge: {
    paddingHorizontal: spacing(3),
    paddingVertical: spacing(1),
    borderRadius: widthRatio(4),
    overflow: 'hidden',
  },
  beside: { marginRight: smallWidth + spacing(2) },
  buttons: { flexDirection: 'row', gap: gap.columns },
  corner: { position: 'absolute', right: padding, bottom: padding },
  button: { height: thumb },
  half: { flex: 1 },
  small: { width: smallWidth },
});
