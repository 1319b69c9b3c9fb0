import {
  Platform,
  StyleSheet,
  TouchableOpacity,
  View,
  type TouchableOpacityProps,
  type ViewStyle,
} from 'react-native';

export type TouchableProps = Omit<TouchableOpacityProps, 'disabled' | 'accessibilityState'> & {
  isDisabled?: boolean;
  isLoading?: boolean;
  /** Says that this button is the chosen one among several. */
  isChosen?: boolean;
};

const isBrowser = Platform.OS === 'web';

/** Phones call a chosen button selected, browsers call it pressed. */
const chosenState = isBrowser ? 'aria-pressed' : 'aria-selected';

/**
 * What every button is made of. It is dimmed while pressed, takes no press while disabled or busy, and tells screen
 * readers so.
 */
export function Touchable({ isDisabled, isLoading, isChosen, children, ...props }: TouchableProps) {
  return (
    <TouchableOpacity
      accessibilityRole="button"
      activeOpacity={0.7}
      aria-busy={Boolean(isLoading)}
      {...{ [chosenState]: isChosen }}
      {...props}
      disabled={Boolean(isDisabled || isLoading)}
    >
      {isBrowser && props.hitSlop ? <View style={areaOf(props)} /> : null}
      {children}
    </TouchableOpacity>
  );
}

/** `hitSlop` for browsers, which don't know it: a see-through area around the button. */
function areaOf({ hitSlop: slop, style }: TouchableProps): ViewStyle {
  const sides = typeof slop === 'number' ? { top: slop, bottom: slop, left: slop, right: slop } : slop;
  const { top = 0, bottom = 0, left = 0, right = 0 } = sides ?? {};
  // This area is placed from the inner edge of the border.
  const border = Number(StyleSheet.flatten(style)?.borderWidth ?? 0);
  return {
    position: 'absolute',
    top: -top - border,
    bottom: -bottom - border,
    left: -left - border,
    right: -right - border,
  };
}
