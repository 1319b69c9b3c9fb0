import { Animated, StyleSheet, View, type ViewStyle } from 'react-native';

import { Touchable, type TouchableProps } from '@/components/buttons/Touchable';
import { ThemedText, type ThemedTextProps } from '@/components/text/ThemedText';
import { useSlide } from '@/hooks/useSlide';
import { colors, gap, thumb } from '@/theme';

export type ToggleProps = Pick<TouchableProps, 'isDisabled' | 'accessibilityLabel' | 'style'> & {
  isOn: boolean;
  onChange: (isOn: boolean) => void;
  /** Width of the switch, which is half as high. */
  size?: number;
  onColor?: string;
  /** Stands before the switch. A press on it counts, too. */
  label?: string;
  labelLook?: ThemedTextProps;
};

const inset = 2;

/** The app's switch: a pill with a knob that slides to its end. The caller keeps the state. */
export function Toggle({
  isOn,
  onChange,
  size = 40,
  onColor = colors.primary,
  label,
  labelLook,
  accessibilityLabel = label,
  style,
  ...touchable
}: ToggleProps) {
  const knob = size / 2 - 2 * inset;
  const position = useSlide(isOn);
  const translateX = position.interpolate({ inputRange: [0, 1], outputRange: [0, size - knob - 2 * inset] });
  const pill: ViewStyle = {
    width: size,
    height: size / 2,
    backgroundColor: isOn ? onColor : colors.outline,
  };

  return (
    <Touchable
      {...touchable}
      accessibilityRole="switch"
      accessibilityLabel={accessibilityLabel}
      aria-checked={isOn}
      onPress={() => onChange(!isOn)}
      style={[styles.target, style]}
    >
      {label ? <ThemedText {...labelLook} text={label} style={styles.label} /> : null}
      <View style={[styles.pill, pill]}>
        <Animated.View style={[styles.knob, { width: knob, height: knob, transform: [{ translateX }] }]} />
      </View>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  target: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: gap.parts,
    minWidth: thumb,
    minHeight: thumb,
  },
  label: { flexShrink: 1 },
  // The white border only shows on dark pages.
  pill: { padding: inset - 1, borderWidth: 1, borderColor: colors.white, borderRadius: 100 },
  knob: { borderRadius: 100, backgroundColor: colors.white },
});
