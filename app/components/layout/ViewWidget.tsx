import type { PropsWithChildren } from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';

import { heightRatio, widthRatio } from '@/theme';

type Props = PropsWithChildren<ViewStyle> & {
  /** Margins in percent of the window. */
  mt?: number;
  mb?: number;
  ml?: number;
  mr?: number;
  style?: StyleProp<ViewStyle>;
};

/** A box with margins in shares of the window. Any style can be given as a property, and then wins. */
export function ViewWidget({ mt = 0, mb = 0, ml = 0, mr = 0, style, children, ...styles }: Props) {
  const margins = {
    marginTop: heightRatio(mt),
    marginBottom: heightRatio(mb),
    marginLeft: widthRatio(ml),
    marginRight: widthRatio(mr),
  };
  return <View style={[margins, style, styles]}>{children}</View>;
}
