import { fireEvent, render, screen } from '@testing-library/react-native';

import { BaseText } from '@/components/text/BaseText';
import { TextTag } from '@/components/text/TextTag';
import { ThemedText } from '@/components/text/ThemedText';
import { goBack } from '@/navigation';

import { BackBtn } from './BackBtn';
import { BaseButton } from './BaseButton';
import { BaseImageButton } from './BaseImageButton';
import { ButtonWidget } from './ButtonWidget';
import { RedCrossBtn } from './RedCrossBtn';
import { VectorIconBtn } from './VectorIconBtn';

jest.mock('@/navigation', () => ({ goBack: jest.fn() }));

test.each([
  ['ButtonWidget', ButtonWidget],
  ['BaseImageButton', BaseImageButton],
  ['BaseButton', BaseButton],
  ['VectorIconBtn', VectorIconBtn],
])('%s takes presses unless it is disabled', (_, Button) => {
  const onPress = jest.fn();
  const props = { onPress, accessibilityLabel: 'Save', text: 'Save', title: 'Save' };
  render(<Button {...props} />);
  fireEvent.press(screen.getByRole('button', { name: 'Save' }));
  screen.rerender(<Button {...props} isDisabled />);
  fireEvent.press(screen.getByRole('button', { name: 'Save', disabled: true }));
  expect(onPress).toHaveBeenCalledTimes(1);
});

test('a busy button takes no press and shows how far it is', () => {
  const onPress = jest.fn();
  render(
    <ButtonWidget onPress={onPress} isLoading progress="2 of 5">
      Save
    </ButtonWidget>,
  );
  const button = screen.getByRole('button', { name: 'Save', busy: true, disabled: true });
  fireEvent.press(button);
  expect(onPress).not.toHaveBeenCalled();
  expect(screen.queryByText('Save')).toBeNull();
  expect(screen.getByText('2 of 5')).toBeTruthy();
});

test('without a press the green button is a heading', () => {
  render(<BaseImageButton text="Vehicle details" />);
  expect(screen.getByRole('header', { name: 'Vehicle details' })).toBeTruthy();
});

test.each([
  ['Back', BackBtn],
  ['Close', RedCrossBtn],
])('"%s" leaves the screen unless it is told to do something else', (name, Button) => {
  jest.mocked(goBack).mockClear();
  const onPress = jest.fn();
  render(<Button />);
  fireEvent.press(screen.getByRole('button', { name }));
  screen.rerender(<Button onPress={onPress} />);
  fireEvent.press(screen.getByRole('button', { name }));
  expect([jest.mocked(goBack).mock.calls.length, onPress.mock.calls.length]).toEqual([1, 1]);
});

test('counts show in a badge, 0 does not', () => {
  render(<TextTag title="Driver" count={0} />);
  expect(screen.queryByText('0')).toBeNull();
  screen.rerender(<TextTag title="Driver" count={3} />);
  expect(screen.getByText('3')).toBeTruthy();
});

test('children win over the text of ThemedText, the text over the children of BaseText', () => {
  render(
    <>
      <ThemedText text="text">children</ThemedText>
      <BaseText text="text">children</BaseText>
    </>,
  );
  expect(screen.getAllByText(/text|children/).map(text => text.props.children)).toEqual(['children', 'text']);
});
