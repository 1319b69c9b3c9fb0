import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Text as MockText } from 'react-native';
import { Provider } from 'react-redux';

import { DarkModeProvider } from '@/hooks/useDarkMode';
import { showAlert } from '@/platform/dialogs';
import { apiInstanceSocial } from '@/services/api';
import { fakeNetwork, type FakeAnswer } from '@/services/testing/fakeNetwork';
import { setSocialAuthResponse } from '@/store/slices/socialSlice';
import { store } from '@/store/store';

import { SocialPageCreateScreen } from './index';

jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useNavigation: () => ({ addListener: () => () => undefined }),
}));
const mockPicture = { uri: 'file:///a.jpg', name: 'a.jpg', type: 'image/jpeg' };
jest.mock('./PictureField', () => ({
  PictureField: ({ setPicture }: { setPicture: (picture: object) => void }) => (
    <MockText onPress={() => setPicture(mockPicture)}>Add photo</MockText>
  ),
}));

const open = () =>
  render(
    <Provider store={store}>
      <DarkModeProvider>
        <SocialPageCreateScreen />
      </DarkModeProvider>
    </Provider>,
  );
const press = (name: string) => act(async () => void fireEvent.press(screen.getAllByText(name).at(-1)!));
const type = (field: string, text: string) => fireEvent.changeText(screen.getByPlaceholderText(field), text);

test('a page that is refused after its steps were left is there on the next visit', async () => {
  store.dispatch(setSocialAuthResponse({ access_token: 'ann', user: { id: 7 } }));
  const network = fakeNetwork(apiInstanceSocial);
  let refuse!: (answer: FakeAnswer) => void;
  network.answer = ({ line }) =>
    line.endsWith('create_page') ? new Promise(resolve => (refuse = resolve)) : { body: {} };

  const { unmount: leave } = open();
  await press('Add photo');
  await press('Next');
  type('Enter page name', 'Reed Recovery');
  await press('Next');
  type('Enter username', 'reed_recovery');
  await screen.findByText('Username is available');
  await press('Next');
  await press('Create Page');
  leave();
  await act(async () => refuse({ status: 400, body: { message: 'Too large' } }));
  expect(showAlert).toHaveBeenCalledWith('Error', 'Reed Recovery: Too large');

  open();
  await press('Next');
  expect(screen.getByPlaceholderText('Enter page name').props.value).toBe('Reed Recovery');
  await press('Next');
  expect(screen.getByPlaceholderText('Enter username').props.value).toBe('reed_recovery');
});
