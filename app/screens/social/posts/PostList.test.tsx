import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { FlatList } from 'react-native';
import { Provider } from 'react-redux';

import { DarkModeProvider } from '@/hooks/useDarkMode';
import type { SocialPost } from '@/records/social';
import { socialService } from '@/services/socialService';
import { setSocialAuthResponse } from '@/store/slices/socialSlice';
import { store } from '@/store/store';

import { SavedPostsScreen } from '../SavedPostsScreen';
import { notePost } from './changePost';
import { nextMoment, toFeedPost } from './feedPost';
import { PostList } from './PostList';

let mockReturn: () => void;
jest.mock('@/hooks/useOnReturn', () => ({
  useOnReturn: (run: (from: string) => void) => (mockReturn = () => run('screen')),
}));
jest.mock('@/services/socialService', () => ({
  socialService: { getSavedPosts: jest.fn(), savePost: jest.fn() },
}));

const ben = { id: 9, full_name: 'Ben Cole' };
const post = (id: number, fields: Partial<SocialPost> = {}): SocialPost => ({
  id,
  user: ben,
  caption: `Post ${id}`,
  ...fields,
});
const page = (current_page: number, ...posts: SocialPost[]) => ({
  posts,
  pagination: { current_page, total_pages: 3 },
});
const captions = () =>
  screen.queryAllByText(/^Post \d+/).map(({ props }) => [props.children].flat().join(''));
const settle = () => act(async () => undefined);

async function open(list: ReactElement) {
  render(
    <Provider store={store}>
      <DarkModeProvider>{list}</DarkModeProvider>
    </Provider>,
  );
  await settle();
}
const toEnd = async () => {
  act(() => void screen.UNSAFE_getByType(FlatList).props.onEndReached());
  await settle();
};
const comeBack = async () => {
  act(() => mockReturn());
  await settle();
};

beforeEach(() => {
  store.dispatch(setSocialAuthResponse({ access_token: '', user: null }));
  store.dispatch(setSocialAuthResponse({ access_token: 'ann', user: { id: 7 } }));
});

test('coming back loads the first page again, unless others would be lost by it', async () => {
  const load = jest.fn(async (number: number) => page(number, post(number)));
  await open(<PostList load={load} />);
  await comeBack();
  expect(load.mock.calls).toEqual([[1], [1]]);
  await toEnd();
  await comeBack();
  expect(load.mock.calls).toEqual([[1], [1], [2]]);
  expect(captions()).toEqual(['Post 1', 'Post 2']);
});

test('a post stands beside its reposts; what is deleted or taken back leaves, whatever is loaded then', async () => {
  const own = post(1, { repost_id: 5, reposted_by: { id: 7 }, caption: 'Post 1, by Ann' });
  const bens = post(1, { repost_id: 6, reposted_by: ben, caption: 'Post 1, by Ben' });
  const advert = post(1, { job: { id: 1, title: 'Night driver' }, caption: 'Post 1, an advert' });
  const load = jest.fn(async () => page(1, own, bens, post(1), advert));
  await open(<PostList load={load} />);
  expect(captions()).toEqual(['Post 1, by Ann', 'Post 1, by Ben', 'Post 1', 'Post 1, an advert']);

  const drawn = toFeedPost(post(1), nextMoment());
  act(() => notePost(drawn, { endedRepost: 5 }));
  await settle();
  expect(captions()).toHaveLength(3);
  act(() => notePost(drawn, { isDeleted: true }));
  await settle();
  // What is left is the advert, whose job has the same number as the deleted post.
  expect(captions()).toHaveLength(1);
  await comeBack();
  expect(captions()).toHaveLength(1);
});

test('a saved post leaves its list once the back end has agreed, and not before', async () => {
  jest.mocked(socialService.getSavedPosts).mockResolvedValue({
    posts: [post(1)],
    pagination: { current_page: 1, total_pages: 1 },
  });
  let answer!: (isAccepted: boolean) => void;
  jest
    .mocked(socialService.savePost)
    .mockImplementation(
      () =>
        new Promise((resolve, reject) => (answer = isAccepted => (isAccepted ? resolve(null) : reject()))),
    );
  await open(<SavedPostsScreen />);
  for (const isAccepted of [false, true]) {
    const save = screen.getByLabelText('Save');
    fireEvent.press(save);
    fireEvent.press(save);
    await settle();
    expect(captions()).toEqual(['Post 1']);
    await act(async () => answer(isAccepted));
    expect(captions()).toEqual(isAccepted ? [] : ['Post 1']);
  }
  expect(socialService.savePost).toHaveBeenCalledTimes(2);
  expect(screen.getByText('No saved posts yet')).toBeOnTheScreen();
});
