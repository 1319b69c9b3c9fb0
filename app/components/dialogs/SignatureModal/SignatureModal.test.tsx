import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';

import { DrawingPad } from '@/platform/DrawingPad';
import { account } from '@/services/testing/accounts';
import { switchAccount } from '@/store/accounts';
import { store } from '@/store/store';

import { SignatureModal } from '.';

jest.mock('@/platform/DrawingPad', () => ({ DrawingPad: 'DrawingPad' }));

test('nobody’s drawing becomes the signature of the next account', () => {
  switchAccount(account(1));
  render(
    <Provider store={store}>
      <SignatureModal isVisible setIsVisible={jest.fn()} />
    </Provider>,
  );
  fireEvent(screen.UNSAFE_getByType(DrawingPad), 'strokeBegin');
  expect(screen.queryByText('Sign')).toBeNull();
  act(() => switchAccount(account(2)));
  expect(screen.getByText('Sign')).toBeTruthy();
});
