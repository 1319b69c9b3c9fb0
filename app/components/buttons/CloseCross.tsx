import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';

import { CloseFillIcon } from '@/components/icons';
import { colors, slopOf, widthRatio } from '@/theme';
import { Touchable } from './Touchable';

/** Percent of the window's width. */
const size = 6;

type Props = { label?: string; isDisabled?: boolean; onPress?: () => void; style?: StyleProp<ViewStyle> };

/** The grey cross in the corner of a card. */
export const CloseCross = ({ label = 'Close', isDisabled, onPress, style }: Props) => (
  <Touchable
    accessibilityLabel={label}
    isDisabled={isDisabled}
    hitSlop={slopOf(widthRatio(size))}
    style={[style, isDisabled && styles.resting]}
    onPress={onPress}
  >
    <CloseFillIcon width={size} height={size} fill={colors.textGrey} />
  </Touchable>
);

const styles = StyleSheet.create({ resting: { opacity: 0.5 } });
