import type { StyleProp, ViewStyle } from 'react-native';

import { CloseFillIcon } from '@/components/icons';
import { Touchable } from './Touchable';
import { colors, hitSlop } from '@/theme';

type Props = { label?: string; onPress?: () => void; style?: StyleProp<ViewStyle> };

/** The grey cross in the corner of a card. */
export const CloseCross = ({ label = 'Close', onPress, style }: Props) => (
  <Touchable accessibilityLabel={label} hitSlop={hitSlop} style={style} onPress={onPress}>
    <CloseFillIcon width={6} height={6} fill={colors.textGrey} />
  </Touchable>
);
