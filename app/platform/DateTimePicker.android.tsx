import { DateTimePickerAndroid } from '@react-native-community/datetimepicker';
import { useEffect, useEffectEvent } from 'react';

import { isNothingOffered, withinLimits } from './dateLimits';
import type { DateTimePickerProps } from './DateTimePicker';

export type { DateTimePickerProps };

type Step = 'date' | 'time';

const steps: Record<DateTimePickerProps['mode'], Step[]> = {
  date: ['date'],
  time: ['time'],
  datetime: ['date', 'time'],
};

/** The system's own dialogs, one after the other: it has none for date and time together. */
export function DateTimePicker({
  mode,
  isWheel,
  value,
  onConfirm,
  onCancel,
  refuse,
  ...limits
}: DateTimePickerProps) {
  // Its caller may hold something else by the time a date is picked: papers that were being copied, an answer.
  const confirm = useEffectEvent(onConfirm);
  const ask = useEffectEvent((isDrawn: () => boolean) => {
    const cancel = () => isDrawn() && onCancel();
    const askFor = (date: Date, [step, ...later]: Step[]) => {
      if (!step) return finish(withinLimits(date, limits));
      DateTimePickerAndroid.open({
        ...limits,
        mode: step,
        display: isWheel ? 'spinner' : 'default',
        value: date,
        is24Hour: true,
        onValueChange: (_, picked) => isDrawn() && askFor(picked, later),
        onDismiss: cancel,
        onError: cancel,
      });
    };
    const finish = (date: Date) => {
      const refusal = refuse?.(date);
      if (refusal) void refusal.then(() => isDrawn() && askFor(date, steps[mode]));
      else confirm(date);
    };
    if (isNothingOffered(limits)) cancel();
    else askFor(withinLimits(value, limits), steps[mode]);
  });

  useEffect(() => {
    let isDrawn = true;
    ask(() => isDrawn);
    return () => {
      isDrawn = false;
      steps.datetime.forEach(step => DateTimePickerAndroid.dismiss(step));
    };
  }, []);

  return null;
}
