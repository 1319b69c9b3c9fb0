import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';

import { DarkModeProvider } from '@/hooks/useDarkMode';
import { WhoActs } from '@/hooks/whoActs';
import { showAlert } from '@/platform/dialogs';
import { apiInstanceSocial } from '@/services/api';
import { fakeNetwork, type FakeAnswer } from '@/services/testing/fakeNetwork';
import { actingProfileId } from '@/store/selectors';
import { setActiveProfile, setSocialAuthResponse, updateSocialAuthUser } from '@/store/slices/socialSlice';
import { store } from '@/store/store';

import { EditProfileScreen } from './index';
import { formOf, updateOf, type ProfileForm } from './profileForm';

const mockLeave = jest.fn();
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useNavigation: () => ({
    dispatch: mockLeave,
    isFocused: () => true,
    getState: () => ({ key: 'stack' }),
  }),
}));
jest.mock('@/platform/camera', () => ({}));

const ann = { id: 7, full_name: 'Ann Reed', phone: '0113 496', description: 'Hello', interests: ['Tea'] };
const signedOut = { access_token: '', user: null };
const network = fakeNetwork(apiInstanceSocial);
const updates = () => network.sent.filter(({ line }) => line.endsWith('profile_update'));

/** Opens the screen with a loaded profile. The test answers the save. */
async function open() {
  let answer!: (answer: FakeAnswer) => void;
  const answered = new Promise<FakeAnswer>(resolve => (answer = resolve));
  network.answer = ({ line }) => (line.endsWith('profile_update') ? answered : { body: { user: ann } });
  const { unmount: leave } = render(
    <Provider store={store}>
      <WhoActs value={actingProfileId}>
        <DarkModeProvider>
          <EditProfileScreen />
        </DarkModeProvider>
      </WhoActs>
    </Provider>,
  );
  await screen.findByText('Private profile');
  return { leave, answer: (how: FakeAnswer) => act(async () => answer(how)) };
}
const type = (label: string, text: string) => fireEvent.changeText(screen.getByLabelText(label), text);
const press = (name: string) => act(async () => void fireEvent.press(screen.getByRole('button', { name })));

beforeEach(() => {
  jest.clearAllMocks();
  network.sent = [];
  store.dispatch(setSocialAuthResponse(signedOut));
  store.dispatch(setSocialAuthResponse({ access_token: 'ann', user: ann }));
});

const photo = { uri: 'file:///a.jpg', name: 'a.jpg', type: 'image/jpeg' };
test.each<[string, Partial<ProfileForm>, object]>([
  ['nothing', {}, {}],
  ['an emptied phone and bio', { phone: '', description: '' }, { phone: '', description: '' }],
  ['a name that is as it was', { full_name: 'Ann Reed' }, {}],
  ['an interest that wasn’t added yet', { newInterest: ' Cats ' }, { interests: ['Tea', 'Cats'] }],
  [
    'a password, a cover and privacy',
    { password: 'secret', cover_pic: photo, isPrivate: true },
    {
      password: 'secret',
      cover_pic: photo,
      account_type: 1,
    },
  ],
])('%s is sent as such', (_, changes, sent) => {
  expect(updateOf(ann, formOf(ann, changes), true)).toEqual({ account_type: 0, interests: ['Tea'], ...sent });
});

test.each<[string, Partial<ProfileForm>, object]>([
  ['a phone number', { phone: '0114' }, { phone: '0114' }],
  ['a switch to private', { isPrivate: true }, { account_type: 1 }],
  ['a switch and back', { isPrivate: false }, {}],
])('over a record that may be old, %s goes alone', (_, changes, sent) => {
  const update = updateOf(ann, formOf(ann, changes), false);
  expect(JSON.parse(JSON.stringify(update))).toEqual(sent);
});

test('a record that comes late leaves what was typed, and what was saved closes the form', async () => {
  const form = await open();
  type('Phone', '07700 900123');
  act(() => void store.dispatch(updateSocialAuthUser({ ...ann, phone: '0114', full_name: 'Ann Hill' })));
  expect(screen.getByLabelText('Phone').props.value).toBe('07700 900123');
  expect(screen.getByLabelText('Full name').props.value).toBe('Ann Hill');

  await press('Done');
  await press('Done');
  expect(updates().map(({ body }) => body)).toEqual([
    [
      ['user_id', '7'],
      ['phone', '07700 900123'],
      ['account_type', '0'],
      ['interests', 'Tea'],
    ],
  ]);
  await form.answer({ body: { user: { ...ann, phone: '07700 900123' } } });
  expect(store.getState().social).toMatchObject({
    socialAuth: { access_token: 'ann', user: { phone: '07700 900123' } },
    loggedInAuth: { user: { phone: '07700 900123' } },
  });
  expect(mockLeave).toHaveBeenCalledTimes(1);
});

test('after a refusal everything is still there', async () => {
  const form = await open();
  type('Full name', 'Ann Hill');
  await press('Done');
  await form.answer({ status: 400, body: { message: 'No such name' } });
  expect(showAlert).toHaveBeenCalledWith(
    'Error',
    'Failed to update profile. Please try again.\nNo such name',
  );
  expect(screen.getByLabelText('Full name').props.value).toBe('Ann Hill');
  expect(mockLeave).not.toHaveBeenCalled();
});

test('what is refused after its screen was left is there on the next visit', async () => {
  const form = await open();
  type('Full name', 'Ann Hill');
  await press('Done');
  form.leave();
  await form.answer({ status: 500 });
  await open();
  expect(screen.getByLabelText('Full name').props.value).toBe('Ann Hill');
});

test.each([
  ['a sign-out', setSocialAuthResponse(signedOut)],
  ['a switch to a page', setActiveProfile({ access_token: 'page', user: { id: 70 } })],
])('what is saved after %s changes nothing', async (_, leave) => {
  const form = await open();
  type('Full name', 'Ann Hill');
  await press('Done');
  act(() => void store.dispatch(leave));
  const { social } = store.getState();
  await form.answer({ body: { user: { ...ann, full_name: 'Ann Hill' } } });
  expect(store.getState().social).toEqual(social);
  expect(mockLeave).not.toHaveBeenCalled();
  expect(showAlert).not.toHaveBeenCalled();
});
