import { useEffect, useEffectEvent, useState, type ComponentProps, type ReactElement } from 'react';

import { useAfterAbsence } from '@/hooks/useAfterAbsence';
import { useOnReturn } from '@/hooks/useOnReturn';
import { usePagedList } from '@/hooks/usePagedList';
import { PressCover } from '@/platform/PressCover';
import type { FeedPost, SocialPagination, SocialPost } from '@/records/social';
import { useAppSelector } from '@/store/hooks';
import type { UpdatedPost } from '@/store/slices/socialSlice';
import { store } from '@/store/store';

import { ListEnd } from '../look/ListEnd';
import { SocialList } from '../look/SocialList';
import { socialPage } from '../look/socialPage';
import { isGone, nextMoment, toFeedPost } from './feedPost';
import { PostCard } from './PostCard';

type Answer = { posts?: SocialPost[]; pagination?: SocialPagination } | null;

type Props = Omit<ComponentProps<typeof SocialList<FeedPost>>, 'list' | 'renderRow'> & {
  /** Loads a page, counted from 1. */
  load: (page: number) => Promise<Answer>;
  /** When a return loads the list again. `whileShort`: only while no further pages are loaded. */
  reloads?: 'whileShort' | 'always' | 'never';
  /** Starts afresh, at the top, when the user was away from the app for a while. */
  isNews?: boolean;
  /** Which posts leave the list; by default deleted ones, and reposts that were taken back. */
  leaves?: (post: FeedPost, updated: UpdatedPost | undefined) => boolean;
  /** Must stay the same function from one drawing to the next. */
  renderPost?: (post: FeedPost) => ReactElement;
};

/** `id` isn't enough: a repost has that of its original, and several replies can be about one post. */
const rowId = ({ id, repost_id, job, user_comment }: FeedPost) =>
  job ? `job-${job.id}` : [id, repost_id, user_comment?.created_at].join('-');

const drawPost = (post: FeedPost) => <PostCard post={post} />;

/** Every list of posts on the network. */
export function PostList({
  load,
  reloads = 'whileShort',
  isNews = false,
  leaves = isGone,
  renderPost = drawPost,
  ...look
}: Props) {
  const list = usePagedList<FeedPost>({
    async load(page) {
      const askedAt = nextMoment();
      const answer = await load(page);
      return socialPage(
        answer?.posts?.map(post => toFeedPost(post, askedAt)),
        answer?.pagination,
      );
    },
    idOf: rowId,
  });
  const { rows, page, reload, refresh, renew, removeRows } = list;

  useOnReturn(from => {
    // Not after a late save: new posts would push away what is being read. Changed ones show their changes anyway.
    if (from === 'save' || (isNews && from === 'outside')) return;
    if (reloads === 'always') reload();
    else if (reloads === 'whileShort' && page === 1) renew();
  });

  const [visit, setVisit] = useState(0);
  // Also below another screen or tab: a way back there keeps the pages that were read.
  useAfterAbsence(() => {
    if (!isNews) return;
    // A new list begins at its top. The old one couldn't be scrolled there while a browser hides it.
    setVisit(count => count + 1);
    // Until today's posts are there, yesterday's stay: without a signal there would be nothing to read.
    refresh();
  });

  // Adverts don't leave: they have the number of their job, which a deleted post may have, too.
  const isLeaving = (post: FeedPost) =>
    !post.job && leaves(post, store.getState().social.updatedPosts[post.id]);
  const hasLeavers = useAppSelector(() => rows.some(isLeaving));
  const removeLeavers = useEffectEvent(() => removeRows(isLeaving));
  useEffect(() => {
    if (hasLeavers) removeLeavers();
  }, [hasLeavers]);

  return (
    <>
      <SocialList
        initialNumToRender={4}
        maxToRenderPerBatch={4}
        windowSize={7}
        end={<ListEnd text="No more posts to show" />}
        {...look}
        key={visit}
        list={list}
        renderRow={renderPost}
      />
      {/* Once a post has left, the next one moves under the thumb. */}
      <PressCover key={String(hasLeavers)} />
    </>
  );
}
