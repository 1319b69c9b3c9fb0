import { format, isValid, parse, set } from 'date-fns';
import { useState } from 'react';

import { colors, fonts, textRatio } from '@/theme';

import { withinLimits } from './dateLimits';
import type { DateTimePickerProps } from './DateTimePicker';
import { PickerDialog } from './PickerDialog';

export type { DateTimePickerProps };

/** The browser's fields and how they write their values. */
const fields = {
  date: { type: 'date', pattern: 'yyyy-MM-dd' },
  time: { type: 'time', pattern: 'HH:mm' },
  datetime: { type: 'datetime-local', pattern: "yyyy-MM-dd'T'HH:mm" },
};

export function DateTimePicker({
  mode,
  value,
  onConfirm,
  onCancel,
  refuse,
  isWheel: _,
  ...limits
}: DateTimePickerProps) {
  const { type, pattern } = fields[mode];
  // A time alone has no limits: it belongs to the day of `value`.
  const write = (limit?: Date) => (limit && mode !== 'time' ? format(limit, pattern) : undefined);
  const min = write(limits.minimumDate);
  const max = write(limits.maximumDate);
  const [text, setText] = useState(() => format(withinLimits(value, limits), pattern));

  const typed = parse(text, pattern, value);
  const date = mode === 'date' ? set(typed, { hours: value.getHours(), minutes: value.getMinutes() }) : typed;
  // Dates beyond the limits can still be typed. As texts they sort like dates.
  const isOffered = isValid(date) && (!min || text >= min) && (!max || text <= max);
  const confirm = () => {
    const offered = withinLimits(date, limits);
    if (!refuse?.(offered)) onConfirm(offered);
  };

  return (
    <PickerDialog onCancel={onCancel} onConfirm={isOffered ? confirm : undefined}>
      <input
        aria-label="Date"
        type={type}
        min={min}
        max={max}
        value={text}
        onChange={event => setText(event.target.value)}
        style={fieldStyle}
      />
    </PickerDialog>
  );
}

const fieldStyle = {
  margin: '0 20px',
  padding: 12,
  border: `1px solid ${colors.outline}`,
  borderRadius: 8,
  backgroundColor: colors.white,
  color: colors.black,
  fontFamily: fonts.ltmedium,
  fontSize: textRatio('lead'),
};
