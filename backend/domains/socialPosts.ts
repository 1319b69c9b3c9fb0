import type { SocialPost } from '@/records/social';

import { nextId } from '../core/answers';
import { isFile } from '../core/bodies';
import { keepFile } from '../core/files';
import type { SocialCall, SocialRoutes } from '../core/routes';
import type { World } from '../world';
import {
  eventTypes,
  flag,
  follows,
  identity,
  isOn,
  memberOf,
  mentionsIn,
  pageOf,
  refused,
  sees,
  stamp,
  tell,
  tellMentioned,
  type Job,
  type Post,
  type Profile,
  type Repost,
} from './social';
import { jobRecord } from './socialJobs';
import { peopleNamed, personFor } from './socialPeople';

/** The feed ends after three pages. */
const mostInFeed = 30;

/** A post as a profile gets it. Without its content if the profile may not see that. */
function postRecord(world: World, me: Profile, post: Post, repost?: Repost): SocialPost {
  const { social } = world;
  const author = memberOf(world, post.author);
  const isShown = sees(world, me, author);
  return {
    id: post.id,
    user: identity(author),
    caption: isShown ? post.caption : '',
    media: isShown ? post.media.map(file_path => ({ type: 'picture', file_path })) : [],
    place: isShown ? post.place : '',
    mentions: isShown ? mentionsIn(world, post.caption) : [],
    created_at: stamp(post.created),
    likes: post.likes.size,
    comments: social.comments.filter(comment => comment.post === post.id && !comment.parent).length,
    reposts: social.reposts.filter(held => held.post === post.id).length,
    liked: flag(post.likes.has(me.id)),
    saved: flag(social.saves.some(save => save.by === me.id && save.post === post.id)),
    user_reposted: flag(social.reposts.some(held => held.by === me.id && held.post === post.id)),
    followed: flag(follows(world, me, author)),
    blocked: flag(!isShown),
    ...(repost && { repost_id: repost.id, reposted_by: identity(memberOf(world, repost.by)) }),
  };
}

/** A job advert among the posts. It has the number of its job, which a post may have, too. */
const advertRecord = (world: World, me: Profile, job: Job): SocialPost => ({
  id: job.id,
  feed_type: 3,
  user: identity(memberOf(world, job.poster)),
  created_at: stamp(job.created),
  job: jobRecord(world, me, job),
});

/** The feed of a profile: posts, reposts and adverts that it can see, newest first. */
function feedOf(world: World, me: Profile) {
  const { posts, reposts, jobs } = world.social;
  const isSeen = (id: number) => sees(world, me, memberOf(world, id));
  const rows = [
    ...posts
      .filter(({ author }) => isSeen(author))
      .map(post => ({ created: post.created, write: () => postRecord(world, me, post) })),
    ...reposts.flatMap(repost => {
      const post = posts.find(({ id }) => id === repost.post)!;
      return isSeen(repost.by) && isSeen(post.author)
        ? [{ created: repost.created, write: () => postRecord(world, me, post, repost) }]
        : [];
    }),
    ...jobs
      .filter(({ poster, closed }) => !closed && isSeen(poster))
      .map(job => ({ created: job.created, write: () => advertRecord(world, me, job) })),
  ];
  return rows.sort((a, b) => b.created.getTime() - a.created.getTime()).slice(0, mostInFeed);
}

function postNumbered({ social }: World, id: unknown): Post {
  const post = social.posts.find(held => String(held.id) === String(id));
  if (!post) throw refused('This post doesn’t exist any more.', 404);
  return post;
}

/** Finds a post that the profile can see. */
export function openPost(world: World, me: Profile, id: unknown): Post {
  const post = postNumbered(world, id);
  if (!sees(world, me, memberOf(world, post.author))) throw refused('This content is not available.', 403);
  return post;
}

function ownPost(world: World, me: Profile, id: unknown): Post {
  const post = postNumbered(world, id);
  if (post.author !== me.id) throw refused('This isn’t your post.', 403);
  return post;
}

const longestCaption = 280;
const mostPhotos = 5;

function captionOf({ caption = '' }: { caption?: string }) {
  if (caption.length > longestCaption) throw refused(`A post has at most ${longestCaption} characters.`);
  return caption;
}

type OnPost = { post_id: string; type?: string };

export const socialPostRoutes: SocialRoutes = {
  'POST /ai/social_feed': ({ world, me, body }: SocialCall<{ page: string }>) =>
    pageOf('posts', feedOf(world, me), body.page, ({ write }) => write()),

  'POST /ai/social_post': ({ world, me, body, parts }: SocialCall<{ caption?: string; place?: string }>) => {
    const photos = parts.flatMap(({ name, value }) => (name === 'post_media' && isFile(value) ? value : []));
    const caption = captionOf(body);
    if (!caption.trim() && !photos.length) throw refused('Write something or add a photo.');
    if (photos.length > mostPhotos) throw refused(`A post has at most ${mostPhotos} photos.`);
    if (photos.some(({ type }) => !type.startsWith('image/'))) throw refused('Only photos can be posted.');
    const post: Post = {
      id: nextId(world.social.posts),
      author: me.id,
      caption,
      media: photos.map(photo => keepFile(world, photo)!),
      place: body.place ?? '',
      created: world.clock.now(),
      likes: new Set(),
    };
    world.social.posts.unshift(post);
    tellMentioned(world, caption, { by: me.id, post: post.id, created: post.created });
    return { message: 'Posted', post: postRecord(world, me, post) };
  },

  /** Without its content if the profile may not see that. */
  'POST /ai/social_post_detail': ({
    world,
    me,
    body,
  }: SocialCall<{ post_id: string; repost_id?: string }>) => {
    const post = postNumbered(world, body.post_id);
    const repost = world.social.reposts.find(
      held => String(held.id) === body.repost_id && held.post === post.id,
    );
    return { post: postRecord(world, me, post, repost) };
  },

  'POST /ai/social_post_edit': ({ world, me, body }: SocialCall<OnPost & { caption: string }>) => {
    const post = ownPost(world, me, body.post_id);
    const caption = captionOf(body);
    if (!caption.trim() && !post.media.length) throw refused('Write something.');
    post.caption = caption;
    return { message: 'Saved', post: postRecord(world, me, post) };
  },

  'POST /ai/social_post_delete': ({ world, me, body }: SocialCall<OnPost>) => {
    const { id } = ownPost(world, me, body.post_id);
    const { social } = world;
    const isOther = ({ post }: { post?: number }) => post !== id;
    social.posts = social.posts.filter(post => post.id !== id);
    social.reposts = social.reposts.filter(isOther);
    social.saves = social.saves.filter(isOther);
    social.comments = social.comments.filter(isOther);
    social.events = social.events.filter(isOther);
    return { message: 'Deleted' };
  },

  'POST /ai/social_post_like': ({ world, me, body }: SocialCall<OnPost>) => {
    const { likes } = openPost(world, me, body.post_id);
    if (isOn(body)) likes.add(me.id);
    else likes.delete(me.id);
    return { message: 'Saved', likes: likes.size };
  },

  'POST /ai/social_post_save': ({ world, me, body }: SocialCall<OnPost>) => {
    const { social } = world;
    const post = postNumbered(world, body.post_id);
    const isSaved = ({ by, post: id }: { by: number; post: number }) => by === me.id && id === post.id;
    if (!isOn(body)) social.saves = social.saves.filter(save => !isSaved(save));
    else if (!social.saves.some(isSaved))
      social.saves.unshift({ by: me.id, post: openPost(world, me, post.id).id });
    return { message: 'Saved' };
  },

  'POST /ai/social_user_saved_posts': ({ world, me, body }: SocialCall<{ page?: string }>) => {
    const saves = world.social.saves.filter(({ by }) => by === me.id);
    return pageOf('posts', saves, body.page, ({ post }) => postRecord(world, me, postNumbered(world, post)));
  },

  'POST /ai/social_repost': ({ world, me, body }: SocialCall<OnPost>) => {
    const { reposts } = world.social;
    const post = openPost(world, me, body.post_id);
    const held = reposts.find(({ by, post: id }) => by === me.id && id === post.id);
    if (held) return { message: 'Reposted', repost_id: held.id };
    const repost: Repost = { id: nextId(reposts), by: me.id, post: post.id, created: world.clock.now() };
    reposts.unshift(repost);
    tell(world, { ...repost, to: post.author, type: eventTypes.repost });
    return { message: 'Reposted', repost_id: repost.id };
  },

  /** Gives the id of the deleted repost, if there was one. */
  'POST /ai/social_post_delete_repost': ({ world, me, body }: SocialCall<{ original_post_id: string }>) => {
    const { social } = world;
    const post = postNumbered(world, body.original_post_id);
    const repost = social.reposts.find(held => held.by === me.id && held.post === post.id);
    social.reposts = social.reposts.filter(held => held !== repost);
    return { message: 'Deleted', repost_id: repost?.id };
  },

  /** `type` 0: the profile's own posts, 1: its reposts, 2: posts with photos. */
  'POST /ai/social_user_posts': ({
    world,
    me,
    body,
  }: SocialCall<{ user_id: string; type?: string; page?: string }>) => {
    const { posts, reposts } = world.social;
    const author = personFor(world, me, body.user_id);
    const isSeen = sees(world, me, author);
    if (body.type === '1') {
      const own = reposts.filter(({ by }) => isSeen && by === author.id);
      return pageOf('posts', own, body.page, repost =>
        postRecord(world, me, postNumbered(world, repost.post), repost),
      );
    }
    const isAsked = (post: Post) => post.author === author.id && (body.type !== '2' || post.media.length > 0);
    const own = posts.filter(post => isSeen && isAsked(post));
    return pageOf('posts', own, body.page, post => postRecord(world, me, post));
  },

  /** The posts that a profile has commented on, once for each comment. */
  'POST /ai/social_user_posts_activity': ({
    world,
    me,
    body,
  }: SocialCall<{ user_id: string; page?: string }>) => {
    const author = personFor(world, me, body.user_id);
    const own = world.social.comments.filter(comment => comment.author === author.id);
    return pageOf('posts', sees(world, me, author) ? own : [], body.page, ({ post, text, created }) => ({
      ...postRecord(world, me, postNumbered(world, post)),
      user_comment: { comment: text, created_at: stamp(created) },
    }));
  },

  /** `type` 1: people by their names, 0: posts by their words. */
  'POST /ai/social_search': ({
    world,
    me,
    body,
  }: SocialCall<{ content?: string; type?: string; page?: string }>) => {
    const { content = '', page } = body;
    if (isOn(body)) return pageOf('users', peopleNamed(world, me, content), page, identity);
    const words = content.toLowerCase().split(/\s+/).filter(Boolean);
    const found = world.social.posts.filter(
      ({ author, caption }) =>
        words.length > 0 &&
        words.every(word => caption.toLowerCase().includes(word)) &&
        sees(world, me, memberOf(world, author)),
    );
    return pageOf('posts', found, page, post => postRecord(world, me, post));
  },
};
