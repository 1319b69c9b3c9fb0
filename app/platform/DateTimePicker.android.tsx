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

/** Android has no dialog for date and time together: it asks for one after the other. */
export function DateTimePicker({
  mode,
  isWheel,
  value,
  onConfirm,
  onCancel,
  refuse,
  ...limits
}: DateTimePickerProps) {
  // The dialog stays open while its caller is drawn anew, so it must call the latest `onConfirm`.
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
