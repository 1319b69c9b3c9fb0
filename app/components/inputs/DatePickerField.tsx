import { useState, type PropsWithChildren } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

import { Touchable } from '@/components/buttons/Touchable';
import { DateTimePicker, type DateTimePickerProps } from '@/platform/DateTimePicker';

type Props = PropsWithChildren<
  Pick<DateTimePickerProps, 'mode' | 'isWheel' | 'minimumDate' | 'maximumDate' | 'refuse'> & {
    /** Where the picker opens; now without one. */
    date?: Date | null;
    onPick: (date: Date) => void;
    accessibilityLabel: string;
    isDisabled?: boolean;
    style: StyleProp<ViewStyle>;
  }
>;

/** What all date fields are: a press opens the device's picker. */
export function DatePickerField({
  date,
  onPick,
  accessibilityLabel,
  isDisabled,
  style,
  children,
  ...picker
}: Props) {
  const [isOpen, setIsOpen] = useState(false);

  return (
    <>
      <Touchable
        accessibilityLabel={accessibilityLabel}
        isDisabled={isDisabled}
        onPress={() => setIsOpen(true)}
        style={style}
      >
        {children}
      </Touchable>
      {isOpen && (
        <DateTimePicker
          {...picker}
          value={date ?? new Date()}
          onConfirm={picked => {
            onPick(picked);
            setIsOpen(false);
          }}
          onCancel={() => setIsOpen(false)}
        />
      )}
    </>
  );
}
