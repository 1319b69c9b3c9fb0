import { memo } from 'react';
import { Text, type TextProps, type TextStyle } from 'react-native';

import { colors, fonts, heightRatio, inTypeface, textRatio, widthRatio, type TextSize } from '@/theme';

export type ThemedTextProps = TextProps & {
  text?: string | number;
  fontSize?: TextSize;
  /** Percent of the window's width. */
  width?: number;
  /** Margins in percent of the window's height. */
  mt?: number;
  mb?: number;
  /** Padding on all sides. */
  p?: number;
  bg?: string;
} & Pick<TextStyle, 'color' | 'textAlign' | 'fontFamily' | 'fontWeight'>;

/** The app's text. Children take precedence over `text`. */
export const ThemedText = memo(function ThemedText({
  text,
  children = text,
  color = colors.black,
  fontFamily = fonts.ltmedium,
  fontSize = 15,
  fontWeight,
  textAlign,
  width,
  mt,
  mb,
  p,
  bg,
  style,
  ...textProps
}: ThemedTextProps) {
  const look: TextStyle = {
    color,
    fontFamily,
    fontSize: textRatio(fontSize),
    fontWeight,
    textAlign,
    backgroundColor: bg,
    ...(p && { padding: p }),
    ...(width && { width: widthRatio(width) }),
    ...(mt && { marginTop: heightRatio(mt) }),
    ...(mb && { marginBottom: heightRatio(mb) }),
  };
  return (
    <Text {...textProps} style={inTypeface([look, style])}>
      {children}
    </Text>
  );
});
