import { StyleSheet, type StyleProp, type TextStyle } from 'react-native';

import { fonts } from './fonts';

const isBold = (weight: TextStyle['fontWeight']) => weight === 'bold' || Number(weight) >= 700;

/** Whether a family's letters are already heavier than `ltHeavy`. */
const isHeavy = (family?: string) => family === fonts.ltbold || family === fonts.poppins;

/**
 * The style of a text in the brand's typeface. Each weight of it is a family of its own: asked for a `fontWeight` as well,
 * a phone takes the system's typeface instead.
 */
export function inTypeface(style: StyleProp<TextStyle>): TextStyle {
  const { fontWeight, ...look } = StyleSheet.flatten(style);
  return isBold(fontWeight) && !isHeavy(look.fontFamily) ? { ...look, fontFamily: fonts.ltHeavy } : look;
}
