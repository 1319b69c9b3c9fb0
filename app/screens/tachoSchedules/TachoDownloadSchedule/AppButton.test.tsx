import { fireEvent, render, screen } from '@testing-library/react-native';

import { heightRatio, spacing } from '@/theme';

import { AppButton } from './AppButton';

test('a small button takes steps, stays small, and takes presses unless it is disabled', () => {
  const onPress = jest.fn();
  const button = (isDisabled: boolean) => (
    <AppButton h={9} mb={2} isDisabled={isDisabled} onPress={onPress}>
      Edit
    </AppButton>
  );
  render(button(false));
  expect(screen.getByRole('button')).toHaveStyle({ height: heightRatio(7), marginBottom: spacing(2) });
  fireEvent.press(screen.getByRole('button'));
  screen.rerender(button(true));
  fireEvent.press(screen.getByRole('button', { disabled: true }));
  expect(onPress).toHaveBeenCalledTimes(1);
});
