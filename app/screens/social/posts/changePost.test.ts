import type { FeedPost } from '@/records/social';
import { actingProfile } from '@/store/selectors';
import { setActiveProfile, setSocialAuthResponse } from '@/store/slices/socialSlice';
import { store } from '@/store/store';

import { changePost, notePost } from './changePost';
import { drawnPost, isGone, nextMoment, toFeedPost } from './feedPost';

const ann = { access_token: 'ann', user: { id: 7 } };
const page = { access_token: 'page', user: { id: 70 } };

const load = (fields: object = {}) =>
  toFeedPost({ id: 31, user: { id: 9 }, likes: 4, comments: 2, ...fields }, nextMoment());

/** A loaded post as a list draws it. */
function shown(post: FeedPost) {
  const { likes, liked, saved, comments } = drawnPost(post, store.getState().social.updatedPosts[post.id]);
  return { likes, liked: Boolean(liked), saved: Boolean(saved), comments };
}

/** Requests that the test answers later. */
function held() {
  const answers: ((isAccepted: boolean) => void)[] = [];
  const send = (name: string) => () =>
    new Promise<void>((resolve, reject) => {
      sent.push(name);
      answers.push(isAccepted => (isAccepted ? resolve() : reject(new Error('refused'))));
    });
  const sent: string[] = [];
  async function answer(isAccepted: boolean) {
    answers.shift()!(isAccepted);
    await new Promise(resolve => setImmediate(resolve));
  }
  return { send, sent, answer };
}

const like = (post: FeedPost, send: () => Promise<unknown>, liked: boolean) =>
  changePost(post, { kind: 'like', to: ({ likes }) => ({ liked, likes: likes + (liked ? 1 : -1) }), send });

beforeEach(() => {
  store.dispatch(setSocialAuthResponse({ access_token: '', user: null }));
  store.dispatch(setSocialAuthResponse(ann));
});

test('a like shows in every list until a newer answer knows better', async () => {
  const { send, answer } = held();
  const [home, profile] = [load(), load()];
  void like(home, send('like'), true);
  const meanwhile = load();
  expect([home, profile, meanwhile].map(shown)).toEqual(
    Array(3).fill(expect.objectContaining({ likes: 5, liked: true })),
  );
  await answer(true);
  expect(shown(meanwhile).likes).toBe(5);
  expect(shown(load({ likes: 9 })).likes).toBe(9);
});

test('a failure takes back its own change alone', async () => {
  const { send, answer } = held();
  const post = load();
  void like(post, send('like'), true);
  void changePost(post, { kind: 'save', to: () => ({ saved: true }), send: send('save') });
  void changePost(post, {
    kind: 'comment',
    to: ({ comments }) => ({ comments: comments + 1 }),
    send: send('comment'),
  });
  await answer(false);
  expect(shown(post)).toEqual({ likes: 4, liked: false, saved: true, comments: 3 });
});

test('two quick presses end as the second says, and fall together', async () => {
  const { send, sent, answer } = held();
  const post = load();
  void like(post, send('like'), true);
  void like(post, send('unlike'), false);
  expect(sent).toEqual(['like']);
  await answer(true);
  expect(sent).toEqual(['like', 'unlike']);
  await answer(true);
  expect(shown(post)).toMatchObject({ likes: 4, liked: false });

  void like(post, send('like'), true);
  const second = like(post, send('never'), false);
  await answer(false);
  expect(await second).toBe(false);
  expect(sent).not.toContain('never');
  expect(shown(post)).toMatchObject({ likes: 4, liked: false });
});

test('nothing of one profile goes out, or comes back, in the name of another', async () => {
  const { send, sent, answer } = held();
  const post = load();
  void like(post, send('like'), true);
  void like(post, send('never'), false);
  store.dispatch(setActiveProfile(page));
  expect(shown(post).liked).toBe(false);
  void like(post, send('of the page'), true);
  await answer(false);
  expect(actingProfile(store.getState())?.id).toBe(70);
  expect(sent).toEqual(['like', 'of the page']);
  expect(shown(post)).toMatchObject({ likes: 5, liked: true });
});

test('a deleted post is gone, and a repost that was taken back; another’s stays', () => {
  const [own, bens] = [load({ repost_id: 1 }), load({ repost_id: 2 })];
  const areGone = () => [own, bens].map(post => isGone(post, store.getState().social.updatedPosts[post.id]));
  notePost(own, { state: { user_reposted: 0 }, endedRepost: 1 });
  expect(areGone()).toEqual([true, false]);
  notePost(bens, { isDeleted: true });
  expect(areGone()).toEqual([true, true]);
});
