import { Text, type TextProps, type TextStyle } from 'react-native';

import { colors, fonts, inTypeface, spacing, textRatio, widthRatio } from '@/theme';

export type BaseTextProps = TextProps & {
  text?: string | number;
  /** The most lines. */
  noOfLines?: number;
  /** Above and below, in steps of 4. */
  marginTop?: number;
  marginBottom?: number;
  /** At the sides, in percent of the window's width. */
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

/** Headings and labels: centred, heavy, with lines only as high as their letters. `text` takes precedence over children. */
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
  // With a limit of lines, whatever hangs below such a low line would be cut off.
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
