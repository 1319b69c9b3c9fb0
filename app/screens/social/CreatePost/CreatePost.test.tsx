import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { Provider } from 'react-redux';

import { DarkModeProvider } from '@/hooks/useDarkMode';
import { resetTo } from '@/navigation';
import { apiInstanceSocial } from '@/services/api';
import { fakeNetwork, type FakeAnswer } from '@/services/testing/fakeNetwork';
import { setSocialAuthResponse } from '@/store/slices/socialSlice';
import { store } from '@/store/store';

import { CreatePost } from '.';

jest.mock('expo-media-library', () => ({}));
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useNavigation: () => ({ isFocused: () => true }),
}));
jest.mock('@/navigation/navigationRef', () => ({
  ...jest.requireActual('@/navigation/navigationRef'),
  resetTo: jest.fn(),
}));

const network = fakeNetwork(apiInstanceSocial);

test('a post that fails after its page was left waits for the next visit, and goes out once', async () => {
  store.dispatch(setSocialAuthResponse({ access_token: 'ann', user: { id: 7 } }));
  let answer: (answer: FakeAnswer) => void;
  network.answer = () => new Promise(resolve => (answer = resolve));
  const open = () =>
    render(
      <Provider store={store}>
        <DarkModeProvider>
          <CreatePost route={{ params: {} }} />
        </DarkModeProvider>
      </Provider>,
    );
  async function post() {
    const button = screen.getByRole('button', { name: 'Post' });
    act(() => {
      fireEvent.press(button);
      fireEvent.press(button);
    });
    await waitFor(() => expect(network.sent).toHaveLength(1));
  }

  const { unmount: leave } = open();
  fireEvent.changeText(screen.getByPlaceholderText("What's happening?"), 'Fog on the A66');
  await post();
  leave();
  await act(async () => answer({ status: 500 }));

  open();
  expect(screen.getByDisplayValue('Fog on the A66')).toBeOnTheScreen();
  network.sent = [];
  await post();
  expect(resetTo).not.toHaveBeenCalled();
  // Whatever it says, it is published.
  await act(async () => answer({ status: 201, text: '' }));
  await waitFor(() => expect(resetTo).toHaveBeenCalledTimes(1));
  expect(network.sent).toHaveLength(1);
});
