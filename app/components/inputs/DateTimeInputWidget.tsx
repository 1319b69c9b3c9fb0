import { format, isValid } from 'date-fns';
import { memo, type ComponentProps } from 'react';
import { StyleSheet, View, type TextStyle } from 'react-native';

import { ThemedText } from '@/components/text/ThemedText';
import { useFollowingState } from '@/hooks/useFollowingState';
import { colors, controlHeight, heightRatio, radius, thumb, widthRatio, type TextSize } from '@/theme';

import { DatePickerField } from './DatePickerField';

type Props = {
  mode?: 'date' | 'datetime';
  selectedDate?: Date | null;
  /** A text that is shown until a date is picked. */
  value?: string | null;
  placeholder?: string;
  /** Stands above the field. */
  label?: string;
  /** For a field without a label or placeholder that names it. */
  accessibilityLabel?: string;
  /** Called with the picked date, not with a text. */
  onChangeText: (date: Date) => void;
  /** How the date is shown, such as "dd/MM/yyyy". */
  pattern?: string;
  /** Opens a wheel instead of a calendar, for days long ago, such as birthdays. */
  isWheel?: boolean;
  isDisabled?: boolean;
  minimumDate?: Date;
  maximumDate?: Date;
  /** Must stay the same function from one drawing to the next. */
  limitsNow?: ComponentProps<typeof DatePickerField>['limitsNow'];
  /** Percent of the window. */
  width?: number;
  height?: number;
  marginTop?: number;
  fontSize?: TextSize;
  fontWeight?: TextStyle['fontWeight'];
};

const patterns = { date: 'd-LLL-y', datetime: 'd-LLL-y HH:mm a' };

/** A field that opens the device's date picker and shows what was picked. */
export const DateTimeInputWidget = memo(function DateTimeInputWidget({
  mode = 'datetime',
  selectedDate,
  value,
  placeholder,
  label,
  accessibilityLabel = label ?? placeholder,
  onChangeText,
  pattern = patterns[mode],
  isWheel,
  isDisabled,
  minimumDate,
  maximumDate,
  limitsNow,
  width = 90,
  height = 5,
  marginTop = 0,
  fontSize,
  fontWeight,
}: Props) {
  // Compared by its milliseconds: callers may make a new `Date` for each drawing.
  const given = selectedDate && isValid(selectedDate) ? selectedDate.getTime() : undefined;
  const [moment, setMoment] = useFollowingState(given);
  const text = moment === undefined ? value : format(moment, pattern);

  const field = (
    <DatePickerField
      mode={mode}
      isWheel={isWheel}
      isDisabled={isDisabled}
      date={moment === undefined ? null : new Date(moment)}
      minimumDate={minimumDate}
      maximumDate={maximumDate}
      limitsNow={limitsNow}
      onPick={date => {
        setMoment(date.getTime());
        onChangeText(date);
      }}
      accessibilityLabel={[accessibilityLabel, text].filter(Boolean).join(', ')}
      style={[
        styles.field,
        isDisabled && styles.disabled,
        { width: widthRatio(width), height: controlHeight(height), marginTop: heightRatio(marginTop) },
      ]}
    >
      <ThemedText
        color={text ? colors.black : colors.textGrey}
        fontSize={fontSize}
        fontWeight={fontWeight}
        numberOfLines={1}
      >
        {text || placeholder}
      </ThemedText>
    </DatePickerField>
  );
  if (!label) return field;
  return (
    <View style={styles.labelled}>
      <ThemedText>{label}</ThemedText>
      {field}
    </View>
  );
});

const styles = StyleSheet.create({
  field: {
    justifyContent: 'center',
    minHeight: thumb,
    paddingHorizontal: widthRatio(3),
    borderWidth: 1,
    borderColor: colors.outline,
    borderRadius: radius.field,
    backgroundColor: colors.white,
  },
  disabled: { backgroundColor: colors.gray },
  labelled: { gap: 3 },
});
