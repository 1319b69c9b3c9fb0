import { TouchableOpacity, type TouchableOpacityProps } from 'react-native';

export type TouchableProps = Omit<TouchableOpacityProps, 'disabled'> & {
  isDisabled?: boolean;
  isLoading?: boolean;
};

/** What every button is made of: it dims while pressed, takes no press while disabled or busy, and says so. */
export function Touchable({ isDisabled, isLoading, accessibilityState, ...props }: TouchableProps) {
  const disabled = Boolean(isDisabled || isLoading);
  return (
    <TouchableOpacity
      accessibilityRole="button"
      activeOpacity={0.7}
      {...props}
      disabled={disabled}
      accessibilityState={{ ...accessibilityState, disabled, busy: Boolean(isLoading) }}
    />
  );
}
