import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { Provider } from 'react-redux';

import { DarkModeProvider } from '@/hooks/useDarkMode';
import { showAlert } from '@/platform/dialogs';
import { apiInstanceSocial } from '@/services/api';
import { account } from '@/services/testing/accounts';
import { fakeNetwork, type FakeAnswer } from '@/services/testing/fakeNetwork';
import { addAccount } from '@/store/accounts';
import { store } from '@/store/store';

import { SocialLoginScreen } from './index';

const network = fakeNetwork(apiInstanceSocial);

test.each<[string, FakeAnswer, string, string[]]>([
  ['is refused', { status: 400, body: { detail: 'Email is taken' } }, 'Email is taken', ['Signup Mannually']],
  ['gets no answer', 'no answer', 'No response from server', []],
])('a fleet account that %s', async (_, answer, why, otherWays) => {
  jest.mocked(showAlert).mockClear();
  addAccount(account(1, { full_name: 'Tom Hartley', email: 'tom@example.test' }));
  network.answer = () => answer;
  render(
    <Provider store={store}>
      <DarkModeProvider>
        <SocialLoginScreen />
      </DarkModeProvider>
    </Provider>,
  );
  fireEvent.press(screen.getByRole('button', { name: 'Continue with Drovik' }));
  await act(async () => void fireEvent.press(screen.getByText('Tom Hartley')));
  await waitFor(() => expect(showAlert).toHaveBeenCalled());
  const [title, text, buttons] = jest.mocked(showAlert).mock.lastCall!;
  expect([title, text]).toEqual(['Error', why]);
  expect(buttons?.map(button => button.text)).toEqual(['Ok', ...otherWays]);
});
