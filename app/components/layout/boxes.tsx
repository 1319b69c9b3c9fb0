import type { PropsWithChildren } from 'react';
import { View, type StyleProp, type ViewProps, type ViewStyle } from 'react-native';

import { heightRatio, widthRatio } from '@/theme';

import { boxStyles, pickStyles, spacings, type StyleValues } from './styleProperties';

const names = { ...spacings, ...boxStyles };

/** Boxes that take their style as properties. For new code, a plain `View` with a `style` reads better. */
export function Cell({ style, ...props }: ViewProps & StyleValues<typeof names>) {
  const [look, viewProps] = pickStyles(props, names);
  return <View {...viewProps} style={[look, style]} />;
}

export const CustomView = Cell;
export const BorderedCell = Cell;

type ViewWidgetProps = PropsWithChildren<ViewStyle> & {
  /** Margins in percent of the window. */
  mt?: number;
  mb?: number;
  ml?: number;
  mr?: number;
  style?: StyleProp<ViewStyle>;
};

/** A box that takes its style as properties, and margins in percent of the window. */
export function ViewWidget({ mt = 0, mb = 0, ml = 0, mr = 0, style, children, ...styles }: ViewWidgetProps) {
  const margins = {
    marginTop: heightRatio(mt),
    marginBottom: heightRatio(mb),
    marginLeft: widthRatio(ml),
    marginRight: widthRatio(mr),
  };
  return <View style={[margins, style, styles]}>{children}</View>;
}
