import { useState, type PropsWithChildren } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

import { Touchable } from '@/components/buttons/Touchable';
import type { DateLimits } from '@/platform/dateLimits';
import { DateTimePicker, type DateTimePickerProps } from '@/platform/DateTimePicker';

type Props = PropsWithChildren<
  Pick<DateTimePickerProps, 'mode' | 'isWheel' | 'minimumDate' | 'maximumDate' | 'refuse'> & {
    /** Where the picker opens; now without one. */
    date?: Date | null;
    onPick: (date: Date) => void;
    /** Limits that depend on when the picker opens, such as now. */
    limitsNow?: () => DateLimits;
    accessibilityLabel: string;
    isDisabled?: boolean;
    style: StyleProp<ViewStyle>;
  }
>;

/** What all date fields are: a press opens the device's picker. */
export function DatePickerField({
  date,
  onPick,
  limitsNow,
  accessibilityLabel,
  isDisabled,
  style,
  children,
  ...picker
}: Props) {
  const [limits, setLimits] = useState<DateLimits>();
  const close = () => setLimits(undefined);

  return (
    <>
      <Touchable
        accessibilityLabel={accessibilityLabel}
        isDisabled={isDisabled}
        onPress={() => setLimits(limitsNow?.() ?? {})}
        style={style}
      >
        {children}
      </Touchable>
      {limits && (
        <DateTimePicker
          {...picker}
          {...limits}
          value={date ?? new Date()}
          onConfirm={picked => {
            onPick(picked);
            close();
          }}
          onCancel={close}
        />
      )}
    </>
  );
}
