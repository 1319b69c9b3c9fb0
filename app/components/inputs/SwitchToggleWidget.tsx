import { StyleSheet, Switch } from 'react-native';

import { colors } from '@/theme';

type Props = {
  value: boolean;
  onValueChange: (value: boolean) => void;
  colorsData?: { falseTrackColor?: string; trueTrackColor?: string; iosBg?: string; thumbColor?: string };
  accessibilityLabel?: string;
};

/** The device's own switch, somewhat smaller. The caller keeps the state. */
export function SwitchToggleWidget({ value, colorsData = {}, ...platformSwitch }: Props) {
  const {
    falseTrackColor = colors.borderGreyWithOpacity,
    trueTrackColor = '#90EE90',
    iosBg = '#E0E0E0',
    thumbColor = '#006400',
  } = colorsData;
  // Browsers take the colour of the thumb that is on from a property of their own.
  const thumb = { thumbColor: value ? thumbColor : '#f4f3f4', activeThumbColor: thumbColor };

  return (
    <Switch
      {...platformSwitch}
      {...thumb}
      value={value}
      trackColor={{ false: falseTrackColor, true: trueTrackColor }}
      ios_backgroundColor={iosBg}
      style={styles.switch}
    />
  );
}

const styles = StyleSheet.create({ switch: { transform: [{ scale: 0.7 }] } });
