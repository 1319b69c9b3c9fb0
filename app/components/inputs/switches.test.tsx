import { fireEvent, render, screen } from '@testing-library/react-native';
import type { ReactElement } from 'react';

import { BaseSwitch } from './BaseSwitch';
import { DotCheckbox } from './DotCheckbox';
import { RadioGroup } from './RadioGroup';
import { SwitchToggleWidget } from './SwitchToggleWidget';
import { TickCheckBoxwidget } from './TickCheckBoxwidget';

type Case = {
  name: string;
  role: 'checkbox' | 'switch';
  draw: (isOn: boolean, onChange: (isOn: boolean) => void) => ReactElement;
  /** Whether the switch changes by itself when pressed. */
  moves: boolean;
};

const cases: Case[] = [
  {
    name: 'TickCheckBoxwidget',
    role: 'checkbox',
    draw: (isOn, onChange) => <TickCheckBoxwidget isChecked={isOn} setIsChecked={onChange} text="Agreed" />,
    moves: false,
  },
  {
    name: 'BaseSwitch',
    role: 'switch',
    draw: (isOn, onChange) => <BaseSwitch isSelected={isOn} setIsSelected={onChange} />,
    moves: false,
  },
  {
    name: 'DotCheckbox',
    role: 'switch',
    draw: (isOn, onChange) => <DotCheckbox value={isOn} onChange={onChange} />,
    moves: true,
  },
];

test.each(cases)('$name follows its property, and moves by itself: $moves', ({ role, draw, moves }) => {
  const isOn = () => screen.queryByRole(role, { checked: true }) !== null;
  const onChange = jest.fn();
  const { rerender } = render(draw(false, onChange));
  expect(isOn()).toBe(false);

  rerender(draw(true, onChange));
  expect(isOn()).toBe(true);
  expect(onChange).not.toHaveBeenCalled();

  fireEvent.press(screen.getByRole(role));
  expect(onChange.mock.calls).toEqual([[false]]);
  expect(isOn()).toBe(!moves);
});

test('SwitchToggleWidget shows its value and reports a flip', () => {
  const onValueChange = jest.fn();
  render(<SwitchToggleWidget value={false} onValueChange={onValueChange} />);
  fireEvent.press(screen.getByRole('switch'));
  expect(onValueChange).toHaveBeenCalledWith(true);
  expect(screen.getByRole('switch', { checked: false })).toBeTruthy();
});

test('a switch and its label are one target', () => {
  const onChange = jest.fn();
  render(<BaseSwitch label="Is it fitted?" setIsSelected={onChange} />);
  fireEvent.press(screen.getByText('Is it fitted?'));
  expect(onChange).toHaveBeenCalledWith(true);
  expect(screen.getByRole('switch', { name: 'Is it fitted?' })).toBeTruthy();
});

test('RadioGroup marks the given value until the user picks', () => {
  const onSelect = jest.fn();
  const group = (value: string | number) => (
    <RadioGroup
      options={[
        { label: 'Low', value: '7' },
        { label: 'High', value: '8' },
        { label: 'Closed', value: '9', isDisabled: true },
      ]}
      value={value}
      onSelect={onSelect}
    />
  );
  const marked = () => screen.getByRole('radio', { checked: true });

  const { rerender } = render(group(7));
  expect(marked()).toHaveTextContent('Low');
  fireEvent.press(screen.getByText('Closed'));
  expect(onSelect).not.toHaveBeenCalled();

  fireEvent.press(screen.getByText('High'));
  expect(onSelect).toHaveBeenCalledWith({ label: 'High', value: '8' });
  rerender(group(9));
  expect(marked()).toHaveTextContent('High');
});
