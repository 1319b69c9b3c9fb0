import { ActivityIndicator, StyleSheet, type ViewStyle } from 'react-native';

import { IconWidget } from '@/components/icons/IconWidget';
import { ThemedText } from '@/components/text/ThemedText';
import { Touchable } from '@/components/buttons/Touchable';
import { colors, controlHeight, gap, radius, widthRatio, type TextSize } from '@/theme';

import type { RowText } from './SelectRow';

type Props = {
  /** The choice. Without one, `placeHolder` shows. */
  selected?: RowText;
  placeHolder: string;
  /** What the field is for, if only a text above it says so. */
  label?: string;
  fontSize?: TextSize;
  isDisabled?: boolean;
  /** Shows a spinner instead of the arrow. */
  isLoading?: boolean;
  isOpen?: boolean;
  onPress: () => void;
  /** In percent of the window's height, but at least as high as a thumb needs. */
  height?: number;
  style?: ViewStyle;
};

/** The name of a select for screen readers: what it is for, and its choice. */
const selectName = (placeHolder: string, selected?: RowText, label = placeHolder) =>
  [...new Set([label, selected || placeHolder])].join(', ');

/** A closed select: the choice in a bordered line with an arrow. Takes more lines if the choice needs them. */
export function SelectField({
  selected,
  placeHolder,
  label,
  fontSize,
  isDisabled,
  isLoading,
  isOpen,
  onPress,
  height = 0,
  style,
}: Props) {
  return (
    <Touchable
      accessibilityLabel={selectName(placeHolder, selected, label)}
      aria-expanded={isOpen}
      isDisabled={isDisabled}
      onPress={onPress}
      style={[styles.field, { minHeight: controlHeight(height) }, isDisabled && styles.disabled, style]}
    >
      <ThemedText
        fontSize={fontSize}
        color={selected ? colors.black : colors.textGrey}
        numberOfLines={3}
        style={styles.text}
      >
        {selected || placeHolder}
      </ThemedText>
      {isLoading ? (
        <ActivityIndicator color={colors.primary} />
      ) : (
        <IconWidget name={isOpen ? 'angle-up' : 'angle-down'} />
      )}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  field: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: gap.words,
    paddingVertical: 6,
    paddingHorizontal: widthRatio(3),
    borderWidth: 1,
    borderColor: colors.outline,
    borderRadius: radius.field,
    backgroundColor: colors.white,
  },
  disabled: { backgroundColor: colors.gray },
  text: { flex: 1 },
});
