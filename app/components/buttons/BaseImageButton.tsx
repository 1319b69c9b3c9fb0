import type { ReactNode } from 'react';
import type { ViewStyle } from 'react-native';

import { colors, fonts, widthRatio } from '@/theme';

import { ButtonWidget, type ButtonWidgetProps } from './ButtonWidget';

type Props = Omit<
  ButtonWidgetProps,
  'children' | 'bg' | 'h' | 'w' | 'mt' | 'ml' | 'mr' | 'leftIcon' | 'rightIcon' | 'style'
> &
  Pick<ViewStyle, 'opacity'> & {
    text: string;
    backgroundColor?: string;
    leftImage?: ReactNode;
    rightImage?: ReactNode;
    /** In percent of the window. */
    height?: number;
    width?: number;
    marginLeft?: number;
    marginHorizontal?: number;
    /** Like the radius, in layout units. */
    marginTop?: number;
    marginBottom?: number;
  };

const heading = { accessibilityRole: 'header', activeOpacity: 1, focusable: false } as const;

/** The green button with pictures beside its text. Without `onPress` it is the bar above a section. */
export function BaseImageButton({
  text,
  backgroundColor = colors.lightGreen,
  leftImage,
  rightImage,
  height = 7,
  width,
  marginHorizontal = 0,
  marginLeft = marginHorizontal,
  marginTop,
  marginBottom,
  borderRadius = 7,
  opacity = 1,
  progress = 'Please wait...',
  ...button
}: Props) {
  return (
    <ButtonWidget
      fontFamily={fonts.ltbold}
      fontSize={18}
      progress={progress}
      {...(!button.onPress && heading)}
      {...button}
      bg={backgroundColor}
      h={height}
      w={width}
      ml={marginLeft}
      mr={marginHorizontal}
      leftIcon={leftImage}
      rightIcon={rightImage}
      style={{
        gap: widthRatio(1),
        marginTop,
        marginBottom,
        borderRadius,
        opacity: button.isDisabled ? 0.3 : opacity,
      }}
    >
      {text}
    </ButtonWidget>
  );
}
