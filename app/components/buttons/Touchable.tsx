import { Platform, TouchableOpacity, type TouchableOpacityProps } from 'react-native';

export type TouchableProps = Omit<TouchableOpacityProps, 'disabled' | 'accessibilityState'> & {
  isDisabled?: boolean;
  isLoading?: boolean;
  /** Says that this is the one in use among several. */
  isChosen?: boolean;
};

/** Phones know a button that is selected, browsers one that is pressed. */
const chosenState = Platform.OS === 'web' ? 'aria-pressed' : 'aria-selected';

/** What every button is made of: it dims while pressed, takes no press while disabled or busy, and says so. */
export function Touchable({ isDisabled, isLoading, isChosen, ...props }: TouchableProps) {
  return (
    <TouchableOpacity
      accessibilityRole="button"
      activeOpacity={0.7}
      aria-busy={Boolean(isLoading)}
      {...{ [chosenState]: isChosen }}
      {...props}
      disabled={Boolean(isDisabled || isLoading)}
    />
  );
}
