import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { Provider } from 'react-redux';

import { DarkModeProvider } from '@/hooks/useDarkMode';
import { toasts } from '@/platform/toasts';
import { apiInstanceSocial } from '@/services/api';
import { fakeNetwork, type FakeAnswer } from '@/services/testing/fakeNetwork';
import { store } from '@/store/store';

import { NotificationActivityScreen } from '../NotificationActivityScreen';
import { BlockedUsersList, FollowersList } from '../OwnPeople';
import { SocialSuggestionsProfilesScreen } from '../SocialSuggestionsProfilesScreen';

jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useNavigation: () => ({ addListener: () => () => undefined }),
}));

const network = fakeNetwork(apiInstanceSocial);
const people = ['Ben', 'Joan', 'Dev'].map((full_name, i) => ({ id: i + 1, full_name, followed_back: i }));
const lists = {
  followers: people,
  blocked_users: people,
  users: people,
  notifications: [{ id: 1, type: 7 }],
};

/** Draws a list whose rows are loaded. The test answers further requests. */
async function open(element: ReactElement, firstRow: string) {
  network.answer = () => ({ body: { ...lists, pagination: { current_page: 1, total_pages: 1 } } });
  render(
    <Provider store={store}>
      <DarkModeProvider>{element}</DarkModeProvider>
    </Provider>,
  );
  await screen.findByText(firstRow);
  const answers: ((answer: FakeAnswer) => void)[] = [];
  network.sent = [];
  network.answer = () => new Promise<FakeAnswer>(resolve => answers.push(resolve));
  return { answer: (how: FakeAnswer) => act(async () => answers.shift()!(how)) };
}
const press = (name: string) => act(async () => void fireEvent.press(screen.getAllByText(name)[0]));
const shown = (texts: RegExp) => screen.queryAllByText(texts).map(({ props }) => props.children);
const said = () => toasts.get().map(toast => 'text' in toast && [toast.text, toast.type]);
const sent = () => network.sent.map(({ body }) => Object.fromEntries(body as [string, string][]));

test('whom the back end leaves blocked comes back to the end of the list', async () => {
  const list = await open(<BlockedUsersList />, 'Ben');
  await press('Unblock');
  expect(shown(/^(Ben|Joan|Dev)$/)).toEqual(['Joan', 'Dev']);
  await list.answer({ status: 500 });
  expect(shown(/^(Ben|Joan|Dev)$/)).toEqual(['Joan', 'Dev', 'Ben']);
  expect(said()).toEqual([['Ben: Failed to unblock user', 'error']]);
});

test('following back shows at once, goes out once, and is taken back if refused', async () => {
  const list = await open(<FollowersList />, 'Ben');
  await press('Follow');
  expect(shown(/^Follow(ing)?$/)).toEqual(['Following', 'Following', 'Follow']);
  await press('Following');
  expect(sent()).toMatchObject([{ follow_id: '1', type: '1' }]);
  await list.answer('no answer');
  expect(shown(/^Follow(ing)?$/)).toEqual(['Follow', 'Following', 'Follow']);
  expect(said()).toEqual([['Failed to update follow status', 'error']]);
});

test('who was followed among the suggestions stays so', async () => {
  const list = await open(<SocialSuggestionsProfilesScreen />, 'Ben');
  await press('Follow');
  await list.answer({ body: {} });
  await list.answer({ body: { user: { id: 1, account_type: 0, followed: 1 } } });
  await press('Following');
  expect(sent().filter(({ type }) => type)).toHaveLength(1);
  expect(shown(/^Follow(ing)?$/)).toEqual(['Following', 'Follow', 'Follow']);
});

const [following, requested] = ['You are now following this user', 'Your request to follow was sent'];
test.each<[string, FakeAnswer, string, string[]]>([
  ['is public', { body: { user: { account_type: 0, followed: 1 } } }, 'Following', [following]],
  ['is private', { body: { user: { account_type: 1, followed: 0 } } }, 'Follow', [requested]],
  ['lets everybody follow', { body: { user: { account_type: 1, followed: 1 } } }, 'Following', [following]],
  ['can’t be asked for', 'no answer', 'Following', []],
])('what is said of a press on "Follow" where the profile %s', async (_, profile, button, texts) => {
  toasts.set([]);
  const list = await open(<FollowersList />, 'Ben');
  await press('Follow');
  await list.answer({ body: {} });
  await list.answer(profile);
  expect(shown(/^Follow(ing)?$/)[0]).toBe(button);
  expect(said()).toEqual(texts.map(text => [text, 'success']));
});

test('another kind of notification empties the list, and a failure doesn’t look like none', async () => {
  const list = await open(<NotificationActivityScreen />, 'You have a new notification');
  await press('Replies');
  expect(screen.queryByText('You have a new notification')).toBeNull();
  expect(sent()).toMatchObject([{ type: '2', page: '1' }]);
  await list.answer({ status: 500 });
  expect(screen.getByText('Failed to load notifications')).toBeTruthy();
  expect(screen.queryByText('No notifications yet')).toBeNull();
});
