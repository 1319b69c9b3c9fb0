import { Animated, StyleSheet, View } from 'react-native';

import { ChartLineIcon } from '@/components/icons';
import { RatioImage } from '@/components/media/RatioImage';
import { ThemedText } from '@/components/text/ThemedText';
import { Touchable } from '@/components/buttons/Touchable';
import { colors, gap, shadows, spacing, thumb, widthRatio } from '@/theme';

import type { SidebarMenuItem } from '../menuRecords';

type Props = {
  item: SidebarMenuItem;
  level: 1 | 2;
  /** Only for an entry with a list. */
  isOpen?: boolean;
  /** Turns the divider. */
  rotate?: Animated.AnimatedInterpolation<string>;
  onPress: () => void;
};

const fontSizes = { 1: { title: 13, badge: 9 }, 2: { title: 12, badge: 9 } };

const Badge = ({ text, fontSize }: { text: string; fontSize: number }) => (
  <View style={styles.badge}>
    <ThemedText fontSize={fontSize} fontWeight="bold" color={colors.white}>
      {text}
    </ThemedText>
  </View>
);

/** Icon, divider and title of an entry. */
export function MenuRow({ item, level, isOpen, rotate, onPress }: Props) {
  const { title, icon, tintColor, isNew, count, dropMenu } = item;
  const accent = isOpen ? colors.lightGreen : colors.borderGrey2;
  const size = fontSizes[level];
  const hasOwnDrawing = icon !== undefined || (level === 2 && !dropMenu);

  return (
    <Touchable aria-expanded={isOpen} onPress={onPress} style={styles.row}>
      {hasOwnDrawing ? (
        <View style={styles.icon}>
          {icon && (
            <RatioImage source={icon} w={3} h={3} resizeMode="contain" tintColor={tintColor ?? accent} />
          )}
        </View>
      ) : (
        <ChartLineIcon width={3} height={3} fill={accent} />
      )}
      <Animated.View
        style={[styles.divider, { backgroundColor: accent, transform: rotate && [{ rotate }] }]}
      />
      <ThemedText
        fontSize={size.title}
        fontWeight="bold"
        color={isOpen ? colors.lightGreen : colors.black}
        style={styles.title}
      >
        {title}
      </ThemedText>
      {isNew && <Badge text="NEW" fontSize={size.badge} />}
      {count ? <Badge text={String(count)} fontSize={size.badge} /> : null}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: gap.words,
    minHeight: thumb,
    paddingHorizontal: spacing(2),
    paddingVertical: spacing(1),
  },
  icon: { width: widthRatio(3) },
  divider: { width: 1, height: 18 },
  title: { flexShrink: 1 },
  badge: {
    ...shadows[2],
    paddingHorizontal: spacing(1),
    borderRadius: widthRatio(1),
    backgroundColor: colors.appGreen,
  },
});
