import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { BaseText } from '@/components/text/BaseText';
import { Touchable } from '@/components/buttons/Touchable';
import { BackBtn } from '@/components/buttons/BackBtn';
import { colors, fonts, heightRatio, hitSlop, widthRatio } from '@/theme';

type Props = {
  title?: string;
  backgroundColor?: string;
  /** Without it the button leads back. */
  onBackPress?: () => void;
  /** Makes a button of `rightIcon`, which is called `rightLabel`. */
  onRightPress?: () => void;
  rightIcon?: ReactNode;
  rightLabel?: string;
  rightComponent?: ReactNode;
  children?: ReactNode;
};

/** A light header, by itself or with the screen below it. */
export const HeaderWithTitleWhiteBg = ({
  title,
  backgroundColor = colors.white,
  onBackPress,
  onRightPress,
  rightIcon,
  rightLabel,
  rightComponent,
  children,
}: Props) => (
  <View style={[styles.frame, children ? styles.screen : undefined]}>
    <View style={[styles.header, { backgroundColor }]}>
      <View style={styles.title}>
        <BaseText
          accessibilityRole="header"
          fontFamily={fonts.ltmedium}
          fontSize={18}
          color={colors.textGrey}
          noOfLines={1}
        >
          {title}
        </BaseText>
      </View>
      <BackBtn borderWidth={0} onPress={onBackPress} />
      <View style={styles.right}>
        {onRightPress && (
          <Touchable accessibilityLabel={rightLabel} hitSlop={hitSlop} onPress={onRightPress}>
            {rightIcon}
          </Touchable>
        )}
        {rightComponent}
      </View>
    </View>
    {children}
  </View>
);

const styles = StyleSheet.create({
  frame: { alignItems: 'center' },
  screen: { flex: 1 },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    width: '100%',
    paddingHorizontal: widthRatio(4),
    paddingVertical: heightRatio(2),
    borderBottomWidth: 1,
    borderBottomColor: colors.lightGrey,
  },
  title: {
    ...StyleSheet.absoluteFill,
    justifyContent: 'center',
    paddingHorizontal: widthRatio(14),
    pointerEvents: 'none',
  },
  right: { flexDirection: 'row', alignItems: 'center', gap: widthRatio(2) },
});
