import { StyleSheet, type StyleProp, type TextStyle } from 'react-native';

import { fonts } from './fonts';

const isBold = (weight: TextStyle['fontWeight']) => weight === 'bold' || Number(weight) >= 700;

/** Heavier already. */
const isHeavy = (family?: string) => family === fonts.ltbold || family === fonts.poppins;

/**
 * The style of a text in the brand's typeface. Each weight of that is a family of its own: a phone that is asked for a
 * weight as well takes the system's typeface.
 */
export function inTypeface(style: StyleProp<TextStyle>): TextStyle {
  const { fontWeight, ...look } = StyleSheet.flatten(style);
  return isBold(fontWeight) && !isHeavy(look.fontFamily) ? { ...look, fontFamily: fonts.ltHeavy } : look;
}
