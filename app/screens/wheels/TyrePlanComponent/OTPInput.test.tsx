import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Platform } from 'react-native';

import { OTPInput } from './OTPInput';

describe('OTPInput', () => {
  const boxes = () => screen.getAllByLabelText(/^Character/);
  const code = () => boxes().map(box => box.props.value);
  const type = (text: string) =>
    [...text].forEach((character, index) => fireEvent.changeText(boxes()[index], character));

  test('reports a full code, again after a correction, and empties on reset', () => {
    const onComplete = jest.fn();
    render(<OTPInput onOTPComplete={onComplete} />);
    type('123');
    expect(onComplete).not.toHaveBeenCalled();
    type('1234');
    expect(onComplete).toHaveBeenLastCalledWith('1234', expect.any(Function));
    fireEvent.changeText(boxes()[1], '9');
    expect(onComplete).toHaveBeenLastCalledWith('1934', expect.any(Function));
    fireEvent.changeText(boxes()[1], '55');
    expect(code()).toEqual(['1', '9', '3', '4']);

    const [, reset] = onComplete.mock.lastCall;
    act(() => void reset());
    expect(code()).toEqual(['', '', '', '']);
  });

  test('takes a code that is typed over another one, also where both have the same digit', () => {
    jest.replaceProperty(Platform, 'OS', 'android');
    const [onComplete, onPart] = [jest.fn(), jest.fn()];
    const isWeek = (code: string) => Number(code.slice(0, 2)) <= 53;
    render(<OTPInput value="2822" isPossible={isWeek} onOTPComplete={onComplete} onPart={onPart} />);
    for (const [index, key] of [...'5023'].entries()) {
      const box = boxes()[index];
      fireEvent(box, 'keyPress', { nativeEvent: { key }, preventDefault: jest.fn() });
      if (box.props.value !== key) fireEvent.changeText(box, key);
    }
    expect(onComplete.mock.calls.map(([reported]) => reported)).toEqual(['2822', '5022', '5022', '5023']);
    expect(onPart.mock.calls).toEqual([['5']]);
  });

  test('takes a value of four characters, and no other', () => {
    const onComplete = jest.fn();
    render(<OTPInput value="123" onOTPComplete={onComplete} />);
    expect(code()).toEqual(['', '', '', '']);
    screen.rerender(<OTPInput value="1234" onOTPComplete={onComplete} />);
    expect(code()).toEqual(['1', '2', '3', '4']);
    screen.rerender(<OTPInput value="12345" onOTPComplete={onComplete} />);
    expect(code()).toEqual(['1', '2', '3', '4']);
    screen.rerender(<OTPInput value="" onOTPComplete={onComplete} />);
    expect(code()).toEqual(['', '', '', '']);
    expect(onComplete).toHaveBeenCalledTimes(1);
  });
});
