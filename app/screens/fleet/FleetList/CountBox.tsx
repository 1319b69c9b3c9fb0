import { StyleSheet } from 'react-native';

import { Touchable } from '@/components/buttons/Touchable';
import { ThemedText } from '@/components/text/ThemedText';
import { colors, fonts, shadows, widthRatio } from '@/theme';
import { hexToRgba } from '@/utils/colors';

type Props = {
  number: number | string;
  label: string;
  isActive?: boolean;
  onPress?: () => void;
  /** Both in percent of the window's width. */
  width: number;
  height: number;
};

/** A number above the name of what it counts. */
export function CountBox({ number, label, isActive, onPress, width, height }: Props) {
  const size = { width: widthRatio(width), height: widthRatio(height) };
  return (
    <Touchable isChosen={isActive} onPress={onPress} style={[styles.tile, size, isActive && styles.active]}>
      <ThemedText color={colors.lightGreen} fontFamily={fonts.ltHeavy} fontSize={21}>
        {number}
      </ThemedText>
      <ThemedText fontSize="tiny" textAlign="center" style={styles.label}>
        {label}
      </ThemedText>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  tile: {
    ...shadows[11],
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderColor: colors.transparent,
    borderRadius: 8,
    backgroundColor: colors.white,
  },
  active: { borderColor: hexToRgba(colors.lightGreen, 0.8) },
  label: { marginTop: 5 },
});
