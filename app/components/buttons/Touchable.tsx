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
  /** Says that this is the one in use among several. */
  isChosen?: boolean;
};

const isBrowser = Platform.OS === 'web';

/** Phones know a button that is selected, browsers one that is pressed. */
const chosenState = isBrowser ? 'aria-pressed' : 'aria-selected';

/** What every button is made of: it dims while pressed, takes no press while disabled or busy, and says so. */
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

/** What phones make of `hitSlop`, which browsers don't know. */
function areaOf({ hitSlop: slop, style }: TouchableProps): ViewStyle {
  const sides = typeof slop === 'number' ? { top: slop, bottom: slop, left: slop, right: slop } : slop;
  const { top = 0, bottom = 0, left = 0, right = 0 } = sides ?? {};
  // What lies within a button is placed from the inner edge of its border.
  const border = Number(StyleSheet.flatten(style)?.borderWidth ?? 0);
  return {
    position: 'absolute',
    top: -top - border,
    bottom: -bottom - border,
    left: -left - border,
    right: -right - border,
  };
}
