import { DateTimeInputWidget } from '@/components/inputs/DateTimeInputWidget';
import { isNothingOffered } from '@/platform/dateLimits';

import { formDay, readDay, type DayText } from '../days';

type Props = {
  label: string;
  /** A day in any form. It is shown and picked as "05/03/2025". */
  value: DayText;
  placeholder?: string;
  onPick?: (day: string) => void;
  isDisabled?: boolean;
  minimumDate?: Date;
  maximumDate?: Date;
};

/** A date field. Without `onPick` it can't be changed. */
export const DayField = ({
  value,
  placeholder = 'Select Date',
  onPick,
  isDisabled = !onPick,
  ...field
}: Props) => {
  // The last document is of today, so no later day can be picked yet.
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
