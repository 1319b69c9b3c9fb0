import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { colors, heightRatio } from '@/theme';

type Props = {
  side: 'left' | 'right';
  /** The line between this end and the field. */
  hasLine?: boolean;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
};

/** What stands before or after a text field, within its box. */
export function FieldEnd({ side, hasLine = true, style, children }: Props) {
  if (!children) return null;
  return <View style={[styles.end, styles[side], !hasLine && styles.open, style]}>{children}</View>;
}

const styles = StyleSheet.create({
  end: { minHeight: heightRatio(4), justifyContent: 'center', borderColor: colors.borderGrey },
  left: { borderRightWidth: 1, paddingRight: 8, marginRight: 8 },
  right: { borderLeftWidth: 1, paddingLeft: 8, marginLeft: 8 },
  open: { borderLeftWidth: 0, borderRightWidth: 0 },
});
