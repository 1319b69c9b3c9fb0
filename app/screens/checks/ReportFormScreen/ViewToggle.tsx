import { StyleSheet } from 'react-native';

import { BaseSwitch } from '@/components/inputs/BaseSwitch';
import { colors, widthRatio } from '@/theme';

type Props = { isClassic: boolean; onToggle: (isClassic: boolean) => void };

/** Switches between all questions on one page and one at a time. */
export const ViewToggle = ({ isClassic, onToggle }: Props) => (
  <BaseSwitch
    label={isClassic ? 'Switch to Modern View' : 'Switch to Classic View'}
    labelLook={{ color: colors.textGrey, fontSize: 13 }}
    isSelected={!isClassic}
    setIsSelected={isModern => onToggle(!isModern)}
    style={styles.row}
  />
);

const styles = StyleSheet.create({
  row: { justifyContent: 'flex-end', paddingHorizontal: widthRatio(5) },
});
