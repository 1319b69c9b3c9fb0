import { Text, type TextProps, type TextStyle } from 'react-native';

import { colors, fonts, inTypeface, spacing, textRatio, widthRatio } from '@/theme';

export type BaseTextProps = TextProps & {
  text?: string | number;
  /** Line limit. */
  noOfLines?: number;
  /** Vertical margins in steps. */
  marginTop?: number;
  marginBottom?: number;
  /** Side margins in percent of the window's width. */
  marginLeft?: number;
  marginRight?: number;
} & Pick<
    TextStyle,
    | 'alignSelf'
    | 'color'
    | 'fontFamily'
    | 'fontSize'
    | 'fontWeight'
    | 'letterSpacing'
    | 'lineHeight'
    | 'paddingHorizontal'
    | 'paddingVertical'
    | 'textAlign'
    | 'width'
  >;

/** Headings and labels: centred, in the heavy font, lines as high as the letters. `text` wins over children. */
export function BaseText({
  text,
  children,
  noOfLines,
  fontFamily = fonts.ltpro,
  color = colors.black,
  fontSize,
  lineHeight = fontSize,
  textAlign = 'center',
  fontWeight,
  marginTop = 0,
  marginBottom,
  marginLeft = 0,
  marginRight = 0,
  paddingHorizontal,
  // A line limit cuts off what hangs below a line that is only as high as its letters.
  paddingVertical = noOfLines ? 2 : 0,
  width,
  alignSelf,
  letterSpacing,
  style,
  ...textProps
}: BaseTextProps) {
  const look: TextStyle = {
    fontFamily,
    color,
    fontSize: textRatio(fontSize ?? 16),
    lineHeight: textRatio(lineHeight),
    textAlign,
    fontWeight,
    marginTop: spacing(marginTop),
    marginBottom: marginBottom && spacing(marginBottom),
    marginLeft: widthRatio(marginLeft),
    marginRight: widthRatio(marginRight),
    paddingHorizontal,
    paddingVertical,
    width,
    alignSelf,
    letterSpacing,
  };
  return (
    <Text numberOfLines={noOfLines} {...textProps} style={inTypeface([look, style])}>
      {text ?? children}
    </Text>
  );
}
