import { DateTimeInputWidget } from '@/components/inputs/DateTimeInputWidget';
import { readDate, writeDate } from '@/utils/dates';

type Props = {
  /** "05/03/1990", both shown and sent. */
  value?: string;
  onChange: (value: string) => void;
  isDisabled?: boolean;
};

const pattern = 'dd/MM/yyyy';
const longAgo = new Date(1900, 0, 1);

export const BirthdayField = ({ value, onChange, isDisabled }: Props) => (
  <DateTimeInputWidget
    mode="date"
    isWheel
    label="Date of Birth"
    placeholder="--/--/----"
    height={6}
    pattern={pattern}
    value={value}
    selectedDate={readDate(value, pattern)}
    minimumDate={longAgo}
    maximumDate={new Date()}
    isDisabled={isDisabled}
    onChangeText={day => onChange(writeDate(day, pattern))}
  />
);
