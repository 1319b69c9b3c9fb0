import { DateTimeInputWidget } from '@/components/inputs/DateTimeInputWidget';
import { isNothingOffered } from '@/platform/dateLimits';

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
}: Props) => {
  // The document before it is of today.
  const isTooEarly = !isDisabled && isNothingOffered(field);
  return (
    <DateTimeInputWidget
      {...field}
      mode="date"
      pattern="dd/MM/yyyy"
      width={80}
      height={6}
      placeholder={placeholder}
      selectedDate={readDay(value)}
      value={isTooEarly ? `Can be dated from ${formDay(field.minimumDate)}` : undefined}
      isDisabled={isDisabled || isTooEarly}
      onChangeText={date => onPick?.(formDay(date))}
    />
  );
};
