import { demoPassword } from '../backend/domains/accounts';
import { profileNamed } from '../backend/domains/social';
import type { StandIn } from '../backend/createServer';
import { expect, test } from './journey';

type Answer = { httpStatus: number; [field: string]: any };
type Fields = Record<string, string | number | Blob | (string | Blob)[]>;

const [ann, ben, page] = [7, 9, 70];

test.use({ clockStart: '2025-07-15T12:00:00Z' });

/** Sends a form to the drivers' network. A list becomes a field that comes several times. */
async function send(origin: string, token: string, path: string, fields: Fields = {}): Promise<Answer> {
  const form = new FormData();
  for (const [name, value] of Object.entries(fields))
    for (const part of Array.isArray(value) ? value : [value])
      form.append(name, part instanceof Blob ? part : String(part));
  const response = await fetch(`${origin}/ai/social_${path}`, {
    method: 'POST',
    headers: { authorization: token },
    body: form,
  });
  return { httpStatus: response.status, ...(await response.json()) };
}

async function enter({ origin }: StandIn & { origin: string }, username: string) {
  const { access_token } = await send(origin, '', 'login', { username, password: demoPassword });
  return (path: string, fields?: Fields) => send(origin, access_token, path, fields);
}

test('a token acts for its profile alone, and ends for the page as well', async ({ standIn }) => {
  const { origin, control } = standIn;
  const asAnn = await enter(standIn, 'ann_reed');
  const { user } = await asAnn('user_info', { user_id: page, logged_in_user: ann, switch: 1 });
  const asPage = (path: string, fields?: Fields) => send(origin, user.access_token, path, fields);
  expect((await asPage('post', { caption: 'Hello', user_id: ann })).httpStatus).toBe(403);
  expect((await asPage('post', { caption: 'Hello', user_id: page })).post.user.full_name).toBe(
    'Reed Haulage',
  );
  expect(control.received.at(-1)!.account).toBe('reed_haulage');
  const asBen = await enter(standIn, 'ben_cole');
  expect((await asBen('user_info', { user_id: page, logged_in_user: ben, switch: 1 })).httpStatus).toBe(403);

  await asAnn('logout');
  for (const ask of [asAnn, asPage]) expect((await ask('user_pages', { user_id: ann })).httpStatus).toBe(401);
  expect((await asBen('feed', { user_id: ben, page: 1 })).httpStatus).toBe(200);
});

test('a fleet account opens the social account of its e-mail, with the right password only', async ({
  standIn: { origin },
}) => {
  const login = await fetch(`${origin}/api/login`, {
    method: 'POST',
    headers: { 'content-type': 'application/json' },
    body: JSON.stringify({ email: 'driver', password: demoPassword }),
  });
  const { full_name, username, email, password } = (await login.json()).user;
  const signUp = (secret: string) =>
    send(origin, '', 'signup', {
      full_name,
      username,
      email,
      password: secret,
      confirm_password: secret,
      drovik: 1,
    });
  const isFree = async (name: string[]) =>
    (await send(origin, '', 'username_email_availability', { username: name })).httpStatus === 200;

  expect(await isFree([email, username])).toBe(true);
  const { user } = await signUp(password);
  expect(user).toMatchObject({ full_name: 'Tom Hartley', drovik: 1 });
  expect(await isFree([email, 'somebody_else'])).toBe(false);
  expect((await signUp(password)).user.id).toBe(user.id);
  expect(await signUp('another password')).toMatchObject({ httpStatus: 400, detail: expect.any(String) });
});

test('a post with photos is found, liked once, passed on once and taken back', async ({ standIn }) => {
  const asAnn = await enter(standIn, 'ann_reed');
  const asBen = await enter(standIn, 'ben_cole');
  const photo = (type: string) => new Blob(['picture'], { type });
  const { post } = await asBen('post', {
    caption: 'Ask @Ann_Reed, not me@ann_reed.',
    user_id: ben,
    post_media: [photo('image/jpeg'), photo('image/gif')],
  });
  expect(post.mentions).toEqual([{ start: 4, end: 13, user_id: ann }]);
  const types = post.media.map(async (item: { file_path: string }) =>
    (await fetch(item.file_path)).headers.get('content-type'),
  );
  expect(await Promise.all(types)).toEqual(['image/jpeg', 'image/gif']);

  const about = { post_id: post.id, user_id: ann };
  for (const type of [1, 1]) await asAnn('post_like', { ...about, type });
  for (const path of ['repost', 'repost']) await asAnn(path, about);
  const [own, original] = (await asAnn('feed', { page: 1, user_id: ann })).posts;
  expect(original).toMatchObject({ id: post.id, likes: 1, liked: 1, reposts: 1, user_reposted: 1 });
  expect(own).toMatchObject({ id: post.id, reposted_by: { id: ann } });
  const taken = await asAnn('post_delete_repost', { original_post_id: post.id, user_id: ann });
  expect(taken.repost_id).toBe(own.repost_id);

  expect((await asAnn('post_delete', about)).httpStatus).toBe(403);
  await asAnn('post_save', { ...about, type: 1 });
  await asBen('post_delete', { post_id: post.id });
  expect((await asAnn('user_saved_posts', { user_id: ann })).posts).toEqual([]);
});

test('a private profile shows its posts to followers, and nobody sees whom they blocked', async ({
  standIn,
}) => {
  const asAnn = await enter(standIn, 'ann_reed');
  const asBen = await enter(standIn, 'ben_cole');
  const postsOf = async (ask: typeof asAnn, user_id: number, logged_in_user: number) =>
    (await ask('user_posts', { page: 1, type: 0, user_id, logged_in_user })).posts.length;
  profileNamed(standIn.world, 'ben_cole').isPrivate = true;

  expect(await postsOf(asAnn, ben, ann)).toBe(0);
  await asAnn('follow_unfollow', { follow_id: ben, type: 1, user_id: ann });
  expect(await postsOf(asAnn, ben, ann)).toBeGreaterThan(0);

  expect(await postsOf(asBen, ann, ben)).toBe(0);
  const [request] = (await asAnn('user_notifications', { user_id: ann, type: 1 })).notifications;
  expect(request).toMatchObject({ type: 1, follow_pending: 1, user: { full_name: 'Ben Cole' } });
  await asAnn('follower_approve_reject', { notification_id: request.id, type: 1 });
  expect(await postsOf(asBen, ann, ben)).toBeGreaterThan(0);

  const block = { user_id: ben, logged_in_user: ann };
  await asAnn('user_block_unblock', { ...block, type: 1 });
  expect((await asBen('user_info', { user_id: ann, logged_in_user: ben })).httpStatus).toBe(404);
  expect((await asAnn('search', { user_id: ann, content: 'ben', type: 1 })).users).toEqual([]);
  expect((await asAnn('post_detail', { post_id: 38, logged_in_user: ann })).post).toMatchObject({
    blocked: 1,
    caption: '',
  });
  await asAnn('user_block_unblock', { ...block, type: 0 });
  expect((await asAnn('user_info', block)).user.followed).toBe(0);
});

test('replies go on over pages in their order, and who was answered hears of it', async ({ standIn }) => {
  const asAnn = await enter(standIn, 'ann_reed');
  const thread = { post_id: 39, logged_in_user: ann, parent_comment_id: 5 };
  const replies = async (number: number) =>
    (await asAnn('post_all_comments', { ...thread, page: number })).comments.map(
      (reply: { comment_id: number }) => reply.comment_id,
    );
  const { comment } = await asAnn('post_comment', {
    post_id: 39,
    user_id: ann,
    comment: 'Well done!',
    parent_comment_id: 5,
  });
  expect([await replies(1), await replies(2)]).toEqual([
    [6, 7, 8, 9, 10, 11, 12, 13, 14, 15],
    [16, 17, comment.comment_id],
  ]);
  const asBen = await enter(standIn, 'ben_cole');
  const [heard] = (await asBen('user_notifications', { user_id: ben, type: 2 })).notifications;
  expect(heard).toMatchObject({ post_id: 39, user: { id: ann } });
});

test('who applies for a job has a phone number, and counts once', async ({ standIn }) => {
  const asAnn = await enter(standIn, 'ann_reed');
  const about = { user_id: ann, jobb_id: 5 };
  const job = async () => (await asAnn('job_detail', { logged_in_user: ann, jobb_id: 5 })).post;
  expect((await asAnn('job_apply', about)).httpStatus).toBe(400);
  await asAnn('profile_update', {
    user_id: ann,
    phone: '07700900123',
    account_type: 1,
    interests: ['Tea', 'Maps'],
  });
  expect((await asAnn('user_info', { user_id: ann })).user.interests).toEqual(['Tea', 'Maps']);
  for (const path of ['job_apply', 'job_apply']) expect((await asAnn(path, about)).httpStatus).toBe(200);
  expect(await job()).toMatchObject({ appliers: 2, already_applied: 1, has_phone: 1, closed_date: null });
});
