import type { ReactNode } from 'react';
import { StyleSheet, type ViewStyle } from 'react-native';

import { ThemedText, type ThemedTextProps } from '@/components/text/ThemedText';
import { colors, controlHeight, thumb, widthRatio } from '@/theme';
import { Touchable, type TouchableProps } from './Touchable';

import { BusyLabel } from './BusyLabel';

export type ButtonWidgetProps = TouchableProps & {
  /** Text beside the spinner while loading. */
  progress?: string;
  bg?: string;
  color?: string;
  /** In percent of the window's height, but at least as high as a thumb needs. */
  h?: number;
  /** Like the radius and the margins, in percent of the window's width. Without it, the button is as wide as its label. */
  w?: number;
  borderRadius?: number;
  mt?: number;
  ml?: number;
  mr?: number;
  leftIcon?: ReactNode;
  rightIcon?: ReactNode;
} & Pick<ThemedTextProps, 'fontSize' | 'fontFamily' | 'fontWeight'> &
  Pick<ViewStyle, 'borderWidth' | 'borderColor'>;

/** The standard button of forms, modals and filters. */
export function ButtonWidget({
  children,
  progress,
  bg = colors.primary,
  color = colors.white,
  h = 6,
  w,
  borderRadius = 6,
  mt = 0,
  ml = 0,
  mr = 0,
  fontSize = 12,
  fontFamily,
  fontWeight,
  leftIcon,
  rightIcon,
  borderWidth,
  borderColor,
  style,
  ...touchable
}: ButtonWidgetProps) {
  const { isDisabled, isLoading } = touchable;
  const look: ViewStyle = {
    backgroundColor: bg,
    height: controlHeight(h),
    width: w === undefined ? undefined : widthRatio(w),
    borderRadius: widthRatio(borderRadius),
    marginTop: widthRatio(mt),
    marginLeft: widthRatio(ml),
    marginRight: widthRatio(mr),
    borderWidth,
    borderColor,
    opacity: isDisabled || isLoading ? 0.5 : 1,
  };
  const label = { color, fontSize, fontFamily, fontWeight };
  return (
    <Touchable
      accessibilityLabel={typeof children === 'string' ? children : undefined}
      {...touchable}
      style={[styles.button, look, style]}
    >
      {leftIcon}
      {isLoading ? (
        <BusyLabel {...label} text={progress} />
      ) : (
        <ThemedText
          {...label}
          textAlign="center"
          style={[styles.label, Boolean(leftIcon) && styles.besideIcon]}
        >
          {children}
        </ThemedText>
      )}
      {rightIcon}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    minWidth: thumb,
    paddingHorizontal: widthRatio(3),
  },
  label: { flexShrink: 1 },
  besideIcon: { marginLeft: 8 },
});
