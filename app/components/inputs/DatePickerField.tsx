import { useState, type PropsWithChildren } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

import { Touchable } from '@/components/buttons/Touchable';
import type { DateLimits } from '@/platform/dateLimits';
import { DateTimePicker, type DateTimePickerProps } from '@/platform/DateTimePicker';

type Props = PropsWithChildren<
  Pick<DateTimePickerProps, 'mode' | 'isWheel' | 'minimumDate' | 'maximumDate' | 'refuse'> & {
    /** The date at which the picker opens; today by default. */
    date?: Date | null;
    onPick: (date: Date) => void;
    /** Limits that are taken when the picker opens, such as "not after now". */
    limitsNow?: () => DateLimits;
    accessibilityLabel: string;
    isDisabled?: boolean;
    style: StyleProp<ViewStyle>;
  }
>;

/** The part that all date fields share: a press opens the device's picker. */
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
