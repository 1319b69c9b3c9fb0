import { DateTimeInputWidget } from '@/components/inputs/DateTimeInputWidget';

import { formDay, readDay, type DayText } from '../days';

type Props = {
  label: string;
  /** A day in any form; it is shown and picked as "05/03/2025". */
  value: DayText;
  placeholder?: string;
  onPick?: (day: string) => void;
  isDisabled?: boolean;
  minimumDate?: Date;
  maximumDate?: Date;
};

/** Without `onPick` it can only be read. */
export const DayField = ({
  value,
  placeholder = 'Select Date',
  onPick,
  isDisabled = !onPick,
  ...field
}: Props) => (
  <DateTimeInputWidget
    {...field}
    mode="date"
    pattern="dd/MM/yyyy"
    width={80}
    height={6}
    placeholder={placeholder}
    selectedDate={readDay(value)}
    isDisabled={isDisabled}
    onChangeText={date => onPick?.(formDay(date))}
  />
);
