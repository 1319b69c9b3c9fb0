import { fireEvent, render, screen } from '@testing-library/react-native';

import { CustomCheckBox } from './CustomCheckBox';

test('begins as its property says, and is the user’s from then on', () => {
  const isOn = () => screen.queryByRole('checkbox', { checked: true }) !== null;
  const onChange = jest.fn();
  render(<CustomCheckBox isChecked={false} onChange={onChange} text="Read" />);
  screen.rerender(<CustomCheckBox isChecked onChange={onChange} text="Read" />);
  expect(isOn()).toBe(false);
  fireEvent.press(screen.getByRole('checkbox'));
  expect(onChange.mock.calls).toEqual([[true]]);
  expect(isOn()).toBe(true);
});
