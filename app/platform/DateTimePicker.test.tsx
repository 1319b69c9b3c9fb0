import { DateTimePickerAndroid } from '@react-native-community/datetimepicker';
import { act, render } from '@testing-library/react-native';

import { DateTimePicker } from './DateTimePicker.android';
import { isNothingOffered, withinLimits } from './dateLimits';

jest.mock('@react-native-community/datetimepicker', () => ({
  DateTimePickerAndroid: { open: jest.fn(), dismiss: jest.fn() },
}));

const noon = new Date(2025, 2, 5, 12);
const onConfirm = jest.fn();
const onCancel = jest.fn();
const dialogs = () => jest.mocked(DateTimePickerAndroid.open).mock.calls.map(([dialog]) => dialog);
const pick = (date: Date) =>
  dialogs()
    .at(-1)
    ?.onValueChange?.({} as never, date);

beforeEach(() => jest.clearAllMocks());

test('Android asks for the date, then for the time, and holds both within the limits', () => {
  render(
    <DateTimePicker
      mode="datetime"
      value={noon}
      maximumDate={noon}
      onConfirm={onConfirm}
      onCancel={onCancel}
    />,
  );
  pick(new Date(2025, 2, 4, 12));
  expect(onConfirm).not.toHaveBeenCalled();
  pick(new Date(2025, 2, 4, 23));
  expect(dialogs().map(dialog => dialog.mode)).toEqual(['date', 'time']);
  expect(onConfirm).toHaveBeenCalledWith(new Date(2025, 2, 4, 23));

  pick(new Date(2025, 2, 5, 23));
  expect(onConfirm).toHaveBeenLastCalledWith(noon);
});

test('Android asks again for a date that was refused, once the user knows why', async () => {
  let read = () => {};
  const refuse = (date: Date) => (date < noon ? new Promise<void>(resolve => (read = resolve)) : undefined);
  render(
    <DateTimePicker mode="date" value={noon} refuse={refuse} onConfirm={onConfirm} onCancel={onCancel} />,
  );
  pick(new Date(2025, 2, 4));
  expect(dialogs()).toHaveLength(1);
  await act(async () => read());
  expect(dialogs()).toHaveLength(2);
  expect(onConfirm).not.toHaveBeenCalled();
  pick(new Date(2025, 2, 6));
  expect(onConfirm).toHaveBeenCalledWith(new Date(2025, 2, 6));
});

test('Android hands the date to the form as it is by then', () => {
  const { rerender } = render(
    <DateTimePicker mode="date" value={noon} onConfirm={onConfirm} onCancel={onCancel} />,
  );
  const confirmNow = jest.fn();
  rerender(<DateTimePicker mode="date" value={noon} onConfirm={confirmNow} onCancel={onCancel} />);
  pick(noon);
  expect(onConfirm).not.toHaveBeenCalled();
  expect(confirmNow).toHaveBeenCalledWith(noon);
});

test('a dialog dismissed half-way changes nothing, and one that outlives its field says nothing', () => {
  const { unmount } = render(
    <DateTimePicker mode="datetime" value={noon} onConfirm={onConfirm} onCancel={onCancel} />,
  );
  pick(noon);
  dialogs().at(-1)?.onDismiss?.();
  expect(onCancel).toHaveBeenCalledTimes(1);

  unmount();
  pick(noon);
  expect(onConfirm).not.toHaveBeenCalled();
});

test('limits', () => {
  const tomorrow = new Date(2025, 2, 6);
  expect(withinLimits(tomorrow, { maximumDate: noon })).toBe(noon);
  expect(withinLimits(noon, { minimumDate: tomorrow })).toBe(tomorrow);
  expect(isNothingOffered({ minimumDate: tomorrow, maximumDate: noon })).toBe(true);
  expect(isNothingOffered({ minimumDate: noon, maximumDate: new Date(2025, 2, 5, 9) })).toBe(false);
});
