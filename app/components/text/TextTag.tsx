import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Touchable } from '@/components/buttons/Touchable';
import { colors, fonts, heightRatio, thumb, widthRatio, type TextSize } from '@/theme';
import { ThemedText } from './ThemedText';

type Props = {
  title: string;
  onPress?: () => void;
  bg?: string;
  color?: string;
  fontSize?: TextSize;
  isActive?: boolean;
  rightIcon?: ReactNode;
  /** A number over the corner; none for 0. */
  count?: number;
};

/** The filter and sort chip of list screens. */
export function TextTag({
  title,
  onPress,
  bg = colors.lightGrey,
  color,
  fontSize,
  isActive,
  rightIcon,
  count,
}: Props) {
  return (
    <View style={styles.place}>
      <Touchable
        isChosen={isActive}
        onPress={onPress}
        style={[styles.chip, { backgroundColor: bg }, isActive && styles.active]}
      >
        <ThemedText color={color} fontSize={fontSize} style={styles.title}>
          {title}
        </ThemedText>
        {rightIcon}
      </Touchable>
      {count ? (
        <View style={styles.badge}>
          <ThemedText color={colors.white} fontFamily={fonts.ltHeavy} fontSize={10}>
            {count}
          </ThemedText>
        </View>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  // In a sheet, a long name takes several lines; in a row of chips, the row scrolls.
  place: { maxWidth: '100%' },
  title: { flexShrink: 1 },
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: widthRatio(1),
    minWidth: thumb,
    minHeight: thumb,
    paddingHorizontal: widthRatio(4),
    paddingVertical: heightRatio(1),
    marginVertical: heightRatio(0.5),
    marginHorizontal: widthRatio(1),
    borderRadius: widthRatio(6),
  },
  active: { borderWidth: 2, borderColor: colors.lightGreen },
  badge: {
    position: 'absolute',
    top: heightRatio(0.5),
    right: -widthRatio(1),
    alignItems: 'center',
    justifyContent: 'center',
    minWidth: widthRatio(5),
    height: widthRatio(5),
    paddingHorizontal: 2,
    borderWidth: 1,
    borderColor: colors.white,
    borderRadius: widthRatio(2.5),
    backgroundColor: colors.errorRed,
  },
});
