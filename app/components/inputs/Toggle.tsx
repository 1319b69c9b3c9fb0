import { Animated, StyleSheet, type ViewStyle } from 'react-native';

import { useSlide } from '@/hooks/useSlide';
import { colors } from '@/theme';

import { Touchable } from '@/components/buttons/Touchable';

export type ToggleProps = {
  isOn: boolean;
  onChange: (isOn: boolean) => void;
  isDisabled?: boolean;
  /** Width; it is half as high. */
  size?: number;
  onColor?: string;
  offColor?: string;
  knobBorderColor?: string;
  accessibilityLabel?: string;
};

const inset = 2;

/** A pill whose knob slides from end to end. It shows what it is told. */
export function Toggle({
  isOn,
  onChange,
  isDisabled,
  size = 40,
  onColor = colors.primary,
  offColor = colors.primaryRGBA,
  knobBorderColor = colors.primaryRGBA,
  accessibilityLabel,
}: ToggleProps) {
  const height = size / 2;
  const knob = height - 2 * inset;
  const position = useSlide(isOn);
  const translateX = position.interpolate({ inputRange: [0, 1], outputRange: [0, size - knob - 2 * inset] });
  const pill: ViewStyle = { width: size, height, backgroundColor: isOn ? onColor : offColor };

  return (
    <Touchable
      accessibilityRole="switch"
      accessibilityLabel={accessibilityLabel}
      aria-checked={isOn}
      isDisabled={isDisabled}
      hitSlop={{ top: 12, bottom: 12, left: 4, right: 4 }}
      onPress={() => onChange(!isOn)}
      style={[styles.pill, pill]}
    >
      <Animated.View
        style={[
          styles.knob,
          { width: knob, height: knob, borderColor: knobBorderColor, transform: [{ translateX }] },
        ]}
      />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  pill: { padding: inset, borderRadius: 100 },
  knob: { borderWidth: 3, borderRadius: 100, backgroundColor: colors.white },
});
