import type { SocialComment } from '@/records/social';

import { nextId } from '../core/answers';
import type { SocialCall, SocialRoutes } from '../core/routes';
import type { World } from '../world';
import {
  areApart,
  eventTypes,
  flag,
  identity,
  isOn,
  memberOf,
  mentionsIn,
  pageOf,
  refused,
  stamp,
  tell,
  tellMentioned,
  type Comment,
  type Profile,
} from './social';
import { openPost } from './socialPosts';

const longestComment = 1000;

/** Whether a profile can see a comment: not if its author and the profile have blocked each other. */
const shownTo = (world: World, me: Profile) =>
  world.social.comments.filter(comment => !areApart(world, me, memberOf(world, comment.author)));

/** A comment with its author's name and picture. */
const commentRecord = (world: World, me: Profile, comment: Comment): SocialComment => ({
  ...identity(memberOf(world, comment.author)),
  comment_id: comment.id,
  comment: comment.text,
  mentions: mentionsIn(world, comment.text),
  created_at: stamp(comment.created),
  liked: flag(comment.likes.has(me.id)),
  replies: shownTo(world, me).filter(({ parent }) => parent === comment.id).length,
  ...(comment.parent && { parent_comment_id: comment.parent }),
});

function commentNumbered(world: World, me: Profile, id: unknown): Comment {
  const comment = world.social.comments.find(held => String(held.id) === String(id));
  if (!comment) throw refused('This comment doesn’t exist any more.', 404);
  openPost(world, me, comment.post);
  return comment;
}

function textOf({ comment = '' }: { comment?: string }) {
  if (!comment.trim()) throw refused('Write something.');
  if (comment.length > longestComment) throw refused(`A comment has at most ${longestComment} characters.`);
  return comment.trim();
}

type Asked = { post_id: string; page?: string; parent_comment_id?: string; filter?: string };
type Sent = { post_id: string; comment: string; parent_comment_id?: string };

export const socialCommentRoutes: SocialRoutes = {
  /** `filter` 1: those with the most likes and replies first. Replies are always in their order. */
  'POST /ai/social_post_all_comments': ({ world, me, body }: SocialCall<Asked>) => {
    const post = openPost(world, me, body.post_id);
    const shown = shownTo(world, me);
    const parent = body.parent_comment_id && commentNumbered(world, me, body.parent_comment_id).id;
    const asked = shown.filter(
      comment => comment.post === post.id && comment.parent === (parent || undefined),
    );
    const weight = ({ id, likes }: Comment) => likes.size + shown.filter(held => held.parent === id).length;
    if (parent) asked.reverse();
    else if (body.filter !== '0') asked.sort((a, b) => weight(b) - weight(a));
    return pageOf('comments', asked, body.page, comment => commentRecord(world, me, comment));
  },

  'POST /ai/social_post_comment': ({ world, me, body }: SocialCall<Sent>) => {
    const post = openPost(world, me, body.post_id);
    const parent = body.parent_comment_id ? commentNumbered(world, me, body.parent_comment_id) : undefined;
    if (parent && parent.post !== post.id) throw refused('This comment stands under another post.');
    const { comments } = world.social;
    const comment: Comment = {
      id: nextId(comments),
      author: me.id,
      post: post.id,
      parent: parent?.id,
      text: textOf(body),
      created: world.clock.now(),
      likes: new Set(),
    };
    addComment(world, comment);
    return { comment: commentRecord(world, me, comment) };
  },

  'POST /ai/social_post_edit_comment': ({
    world,
    me,
    body,
  }: SocialCall<{ comment_id: string; comment: string }>) => {
    const comment = commentNumbered(world, me, body.comment_id);
    if (comment.author !== me.id) throw refused('This isn’t your comment.', 403);
    comment.text = textOf(body);
    return { comment: commentRecord(world, me, comment) };
  },

  /** Also deletes the replies to it. */
  'POST /ai/social_post_delete_comment': ({ world, me, body }: SocialCall<{ comment_id: string }>) => {
    const { id, author } = commentNumbered(world, me, body.comment_id);
    if (author !== me.id) throw refused('This isn’t your comment.', 403);
    const { social } = world;
    social.comments = social.comments.filter(held => held.id !== id && held.parent !== id);
    return { message: 'Deleted' };
  },

  'POST /ai/social_comment_like': ({ world, me, body }: SocialCall<{ comment_id: string; type: string }>) => {
    const { likes } = commentNumbered(world, me, body.comment_id);
    if (isOn(body)) likes.add(me.id);
    else likes.delete(me.id);
    return { message: 'Saved' };
  },
};

/** Adds a comment, and notifies the author of the post or comment, and everybody who is mentioned. */
export function addComment(world: Pick<World, 'social'>, comment: Comment) {
  const { comments, posts } = world.social;
  comments.unshift(comment);
  const { author: by, post, created } = comment;
  const answered = new Set([
    posts.find(({ id }) => id === post)!.author,
    ...comments.flatMap(({ id, author }) => (id === comment.parent ? author : [])),
  ]);
  for (const to of answered) tell(world, { to, by, post, created, type: eventTypes.comment });
  tellMentioned(world, comment.text, { by, post, created }, [...answered]);
}
