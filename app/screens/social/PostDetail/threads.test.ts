import type { SocialComment } from '@/records/social';

import { closedThread, linkAt, nextPageOf, rowsOf, withoutReply, withPage, withReply } from './threads';

const say = (comment_id: number | string, about: Partial<SocialComment> = {}): SocialComment => ({
  id: 9,
  comment_id,
  comment: 'Hi',
  ...about,
});
const reply = (id: number | string) => say(id, { parent_comment_id: 5 });
const replies = (...ids: number[]) => ids.map(reply);
const idsOf = (rows: SocialComment[]) => rows.map(row => row.comment_id);

const opened = withPage(closedThread, {
  asked: closedThread,
  page: 1,
  lastPage: 2,
  replies: replies(51, 52),
});

test('what is being sent stands first, or last in its thread, and nowhere when that isn’t there', () => {
  const comments = [say(4), say(5)];
  const threads = { 5: opened };
  expect(idsOf(rowsOf(comments, threads, say('temp')))).toEqual(['temp', 4, 5, 51, 52]);
  expect(idsOf(rowsOf(comments, threads, reply('temp')))).toEqual([4, 5, 51, 52, 'temp']);
  expect(idsOf(rowsOf([say(4)], threads, reply('temp')))).toEqual([4]);
});

test('one’s own answer isn’t added again by the page that holds it', () => {
  const answered = withReply(opened, reply(54));
  const next = withPage(answered, { asked: answered, page: 2, lastPage: 2, replies: replies(53, 54) });
  expect(idsOf(next.replies)).toEqual([51, 52, 54, 53]);
});

test('opening a thread replaces what was written before, and keeps what was written meanwhile', () => {
  const asked = withReply(closedThread, reply(53));
  const held = withReply(asked, reply(54));
  const thread = withPage(held, { asked, page: 1, lastPage: 2, replies: replies(51, 52) });
  expect(idsOf(thread.replies)).toEqual([51, 52, 54]);
});

test('after a deletion no answer is skipped', () => {
  const shorter = withoutReply(opened, 51);
  expect([nextPageOf(opened), nextPageOf(shorter)]).toEqual([2, 1]);
  const next = withPage(shorter, { asked: shorter, page: 1, lastPage: 2, replies: replies(52, 53) });
  expect(idsOf(next.replies)).toEqual([52, 53]);
  expect(nextPageOf(next)).toBe(2);
});

test('a comment opens its thread, and the last answer shown leads on', () => {
  const parent = say(5, { replies: 3 });
  expect([linkAt(parent), linkAt(say(4))]).toEqual(['view', undefined]);
  const rows = [parent, ...opened.replies];
  expect(rows.map(row => linkAt(row, opened))).toEqual([undefined, undefined, 'more']);
  const whole = { ...opened, page: 2 };
  expect(rows.map(row => linkAt(row, whole))).toEqual([undefined, undefined, undefined]);
});
