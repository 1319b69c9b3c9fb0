import { colors, fonts, heightRatio, shadows, spacing, widthRatio } from '@/theme';

import { ButtonWidget, type ButtonWidgetProps } from './ButtonWidget';

type Props = Pick<
  ButtonWidgetProps,
  'onPress' | 'isDisabled' | 'color' | 'fontFamily' | 'fontSize' | 'accessibilityLabel' | 'testID'
> & {
  /** May change while the button is busy. */
  title: string;
  backgroundColor?: string;
  /** In percent of the window's width. */
  width?: number;
  /** In layout units. */
  height?: number;
  borderRadius?: number;
  /** In steps of 4. */
  marginTop?: number;
  marginBottom?: number;
};

/** A large raised button. */
export function BaseButton({
  title,
  backgroundColor = colors.lightGreen,
  width = 70,
  height = heightRatio(7),
  borderRadius = widthRatio(8),
  marginTop = 0,
  marginBottom = 0,
  ...button
}: Props) {
  const box = { height, borderRadius, marginTop: spacing(marginTop), marginBottom: spacing(marginBottom) };
  return (
    <ButtonWidget
      fontFamily={fonts.ltbold}
      fontSize={20}
      {...button}
      bg={backgroundColor}
      w={width}
      style={[shadows[2], box]}
    >
      {title}
    </ButtonWidget>
  );
}
