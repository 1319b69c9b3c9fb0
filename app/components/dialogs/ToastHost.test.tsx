import { act, fireEvent, render, screen } from '@testing-library/react-native';

import { slideDuration } from '@/hooks/useSlide';
import { toasting } from '@/platform/toasts';

import { ToastHost } from './ToastHost';

const failure = 'Failed to repost';
const pass = (time: number) => act(() => jest.advanceTimersByTime(time));
const slideAway = () => pass(slideDuration + 50);

test('a banner slides away after three seconds, or when it is closed', () => {
  jest.useFakeTimers();
  render(<ToastHost />);
  act(() => toasting.showToast(failure, 'error'));
  pass(2999);
  expect(screen.getByText(failure)).toBeTruthy();
  pass(1);
  slideAway();
  expect(screen.queryByText(failure)).toBeNull();

  act(() => toasting.showToast(failure, 'error'));
  fireEvent.press(screen.getByLabelText('Close'));
  slideAway();
  expect(screen.queryByText(failure)).toBeNull();
});
