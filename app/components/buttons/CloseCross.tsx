import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';

import { CloseFillIcon } from '@/components/icons';
import { Touchable } from './Touchable';
import { colors, hitSlop } from '@/theme';

type Props = { label?: string; isDisabled?: boolean; onPress?: () => void; style?: StyleProp<ViewStyle> };

/** The grey cross in the corner of a card. */
export const CloseCross = ({ label = 'Close', isDisabled, onPress, style }: Props) => (
  <Touchable
    accessibilityLabel={label}
    isDisabled={isDisabled}
    hitSlop={hitSlop}
    style={[style, isDisabled && styles.resting]}
    onPress={onPress}
  >
    <CloseFillIcon width={6} height={6} fill={colors.textGrey} />
  </Touchable>
);

const styles = StyleSheet.create({ resting: { opacity: 0.5 } });
