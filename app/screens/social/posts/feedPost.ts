import { isSet, type FeedPost, type SocialPost } from '@/records/social';
import { sameId } from '@/records/common';
import type { PostState, UpdatedPost } from '@/store/slices/socialSlice';

let moment = 0;

/** A number that grows with each call, and tells what came later. The clock won't do, since phones set it back. */
export const nextMoment = () => ++moment;

export const toFeedPost = (post: SocialPost, askedAt: number): FeedPost => ({
  ...post,
  user: post.user ?? { id: '' },
  images: (Array.isArray(post.media) ? post.media : []).flatMap(({ type, file_path }) =>
    type === 'picture' && file_path ? [file_path] : [],
  ),
  askedAt,
});

/** Everything about a post that can change. */
export const stateOf = (post: PostState) => ({
  likes: post.likes ?? 0,
  liked: isSet(post.liked),
  saved: isSet(post.saved),
  comments: post.comments ?? 0,
  reposts: post.reposts ?? 0,
  user_reposted: isSet(post.user_reposted),
  caption: post.caption ?? '',
  mentions: post.mentions ?? [],
});

const isNewerThan = (post: FeedPost, updated: UpdatedPost) =>
  !updated.sending.length && post.askedAt > updated.timestamp;

/** A post with the changes that were made here since it was asked for. */
export function drawnPost(post: FeedPost, updated: UpdatedPost | undefined): FeedPost {
  if (!updated) return post;
  const hasEnded = updated.endedReposts?.some(id => sameId(id, post.repost_id));
  return {
    ...post,
    ...(!isNewerThan(post, updated) && stateOf(updated)),
    ...(hasEnded && { reposted_by: undefined }),
  };
}

/** Whether a post leaves its list: it was deleted, or the repost that brought it was taken back. */
export const isGone = (post: FeedPost, updated: UpdatedPost | undefined): boolean =>
  Boolean(updated?.isDeleted || updated?.endedReposts?.some(id => sameId(id, post.repost_id)));
