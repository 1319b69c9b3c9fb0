import { format, isValid } from 'date-fns';
import { memo } from 'react';
import { StyleSheet, type TextStyle } from 'react-native';

import { ThemedText } from '@/components/text/ThemedText';
import { useFollowingState } from '@/hooks/useFollowingState';
import { colors, heightRatio, widthRatio } from '@/theme';

import { DatePickerField } from './DatePickerField';

type Props = {
  mode?: 'date' | 'datetime';
  selectedDate?: Date | null;
  /** A ready text, shown until a date is picked. */
  value?: string | null;
  placeholder?: string;
  /** For fields whose placeholder doesn't name them. */
  accessibilityLabel?: string;
  /** Called with the picked date, not with a text. */
  onChangeText: (date: Date) => void;
  minimumDate?: Date;
  maximumDate?: Date;
  /** Percent of the window. */
  width?: number;
  height?: number;
  marginTop?: number;
  fontSize?: number;
  fontWeight?: TextStyle['fontWeight'];
};

const patterns = { date: 'd-LLL-y', datetime: 'd-LLL-y HH:mm a' };

/** A field that opens the device's date picker and shows what was picked. */
export const DateTimeInputWidget = memo(function DateTimeInputWidget({
  mode = 'datetime',
  selectedDate,
  value,
  placeholder,
  accessibilityLabel = placeholder,
  onChangeText,
  minimumDate,
  maximumDate,
  width = 90,
  height = 5,
  marginTop = 0,
  fontSize,
  fontWeight,
}: Props) {
  // By its moment: callers may make the date anew at each drawing.
  const given = selectedDate && isValid(selectedDate) ? selectedDate.getTime() : undefined;
  const [moment, setMoment] = useFollowingState(given);
  const text = moment === undefined ? value : format(moment, patterns[mode]);

  return (
    <DatePickerField
      mode={mode}
      date={moment === undefined ? null : new Date(moment)}
      minimumDate={minimumDate}
      maximumDate={maximumDate}
      onPick={date => {
        setMoment(date.getTime());
        onChangeText(date);
      }}
      accessibilityLabel={[accessibilityLabel, text].filter(Boolean).join(', ')}
      style={[
        styles.field,
        { width: widthRatio(width), height: heightRatio(height), marginTop: heightRatio(marginTop) },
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
});

const styles = StyleSheet.create({
  field: {
    justifyContent: 'center',
    paddingHorizontal: widthRatio(3),
    borderWidth: 1,
    borderColor: colors.primaryRGBA,
    borderRadius: widthRatio(2),
  },
});
