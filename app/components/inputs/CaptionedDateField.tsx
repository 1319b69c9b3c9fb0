import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';

import { CalendarIcon, ClockIcon } from '@/components/icons';
import { ThemedText } from '@/components/text/ThemedText';
import { colors, gap, radius, thumb, widthRatio } from '@/theme';

import { DatePickerField } from './DatePickerField';

type Props = Omit<
  ComponentProps<typeof DatePickerField>,
  'mode' | 'accessibilityLabel' | 'style' | 'children'
> & {
  mode?: 'date' | 'time';
  caption: string;
  /** The date as the field shows it. */
  text: string;
};

/** A day or a time of day, with a caption above it and a calendar or a clock at its end. */
export function CaptionedDateField({ mode = 'date', caption, text, ...picker }: Props) {
  const Icon = mode === 'date' ? CalendarIcon : ClockIcon;
  return (
    <View style={styles.captioned}>
      <ThemedText>{caption}</ThemedText>
      <DatePickerField
        {...picker}
        mode={mode}
        accessibilityLabel={`${caption}, ${text}`}
        style={[styles.field, picker.isDisabled && styles.disabled]}
      >
        <ThemedText color={picker.isDisabled ? colors.textGrey : colors.black}>{text}</ThemedText>
        <Icon width={5} height={5} />
      </DatePickerField>
    </View>
  );
}

const styles = StyleSheet.create({
  captioned: { gap: gap.lines },
  field: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: thumb,
    paddingHorizontal: widthRatio(3),
    borderWidth: 1,
    borderColor: colors.outline,
    borderRadius: radius.field,
    backgroundColor: colors.white,
  },
  disabled: { backgroundColor: colors.gray },
});
