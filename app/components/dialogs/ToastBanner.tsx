import { Animated, StyleSheet } from 'react-native';

import { Touchable } from '@/components/buttons/Touchable';
import { CrossIcon } from '@/components/icons';
import { InfoDiscIcon, TickDiscIcon, WarningDiscIcon } from '@/components/icons/statusIcons';
import { ThemedText } from '@/components/text/ThemedText';
import { useSlide } from '@/hooks/useSlide';
import type { BannerType } from '@/platform/toasts';
import { colors, gap, globalStyles, radius, shadows, spacing, widthRatio } from '@/theme';

const looks = {
  success: { Icon: TickDiscIcon, color: colors.primaryGreen },
  error: { Icon: WarningDiscIcon, color: colors.errorRed },
  info: { Icon: InfoDiscIcon, color: colors.blue },
};

type Props = {
  text: string;
  type: BannerType;
  /** When this turns false, the banner slides away. */
  isShown: boolean;
  onClose: () => void;
  /** Called once the banner has slid away. */
  onGone: () => void;
};

/** A short text on a colour that shows its kind. */
export function ToastBanner({ text, type, isShown, onClose, onGone }: Props) {
  const position = useSlide(isShown, 0, undefined, isIn => !isIn && onGone());
  const { Icon, color } = looks[type] ?? looks.success;
  const translateY = position.interpolate({ inputRange: [0, 1], outputRange: [100, 0] });
  return (
    <Animated.View
      role="alert"
      accessibilityLiveRegion="polite"
      style={[styles.banner, { backgroundColor: color, opacity: position, transform: [{ translateY }] }]}
    >
      <Icon width={6} height={6} fill={colors.white} />
      <ThemedText color={colors.white} fontSize="lead" style={styles.text}>
        {text}
      </ThemedText>
      <Touchable accessibilityLabel="Close" onPress={onClose} style={globalStyles.iconButton}>
        <CrossIcon width={5} height={5} />
      </Touchable>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  banner: {
    ...shadows[6],
    flexDirection: 'row',
    alignItems: 'center',
    gap: gap.parts,
    width: widthRatio(100) - 32,
    paddingVertical: spacing(1),
    paddingLeft: spacing(4),
    borderRadius: radius.field,
  },
  text: { flex: 1, paddingVertical: spacing(2) },
});
