import { fireEvent, render, screen } from '@testing-library/react-native';

import { goBack } from '@/navigation';

import { HeaderWithTitleLayout } from './HeaderWithTitleLayout';

jest.mock('@/navigation', () => ({ goBack: jest.fn() }));

beforeEach(() => jest.clearAllMocks());

test('back button and cross leave the screen unless the screen says otherwise', () => {
  const onBackPress = jest.fn();
  const { rerender } = render(<HeaderWithTitleLayout title="Report Form" isCrossEnabled />);
  fireEvent.press(screen.getByLabelText('Back'));
  fireEvent.press(screen.getByLabelText('Close'));
  expect(goBack).toHaveBeenCalledTimes(2);

  rerender(<HeaderWithTitleLayout title="Report Form" onBackPress={onBackPress} />);
  fireEvent.press(screen.getByLabelText('Back'));
  expect(onBackPress).toHaveBeenCalledTimes(1);
  expect(goBack).toHaveBeenCalledTimes(2);
});
