import { Text, type TextProps } from 'react-native';

import { fonts, inTypeface } from '@/theme';

import {
  boxStyles,
  pickSteps,
  pickStyles,
  spacings,
  textStyles,
  type StyleValues,
} from '@/components/layout/styleProperties';

const looks = { ...boxStyles, ...textStyles };

export type AppTextProps = TextProps & StyleValues<typeof spacings & typeof looks>;

/** A text that takes its style as properties: spaces in steps of 4, and font sizes as they are, not scaled. */
export function AppText({ style, ...props }: AppTextProps) {
  const [space, unspaced] = pickSteps({ fontFamily: fonts.ltpro, fontSize: 14, ...props });
  const [look, textProps] = pickStyles(unspaced, looks);
  return <Text {...textProps} style={inTypeface([space, look, style])} />;
}
