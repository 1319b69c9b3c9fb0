import { StyleSheet, View } from 'react-native';

import { ThemedText } from '@/components/text/ThemedText';
import { BaseSwitch } from '@/components/inputs/BaseSwitch';
import { colors, spacing, widthRatio } from '@/theme';

type Props = { isClassic: boolean; onToggle: (isClassic: boolean) => void };

/** All questions on one page, or one at a time. */
export function ViewToggle({ isClassic, onToggle }: Props) {
  const label = isClassic ? 'Switch to Modern View' : 'Switch to Classic View';
  return (
    <View style={styles.row}>
      <ThemedText color={colors.textGrey} fontSize={13}>
        {label}
      </ThemedText>
      <BaseSwitch
        accessibilityLabel={label}
        isSelected={!isClassic}
        setIsSelected={isModern => onToggle(!isModern)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-end',
    gap: spacing(2),
    minHeight: 44,
    paddingHorizontal: widthRatio(5),
  },
});
