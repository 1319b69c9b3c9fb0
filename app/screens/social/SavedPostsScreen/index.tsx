import type { Id } from '@/records/common';
import { isSet, type FeedPost } from '@/records/social';
import { socialService } from '@/services/socialService';
import { rememberAccount } from '@/store/rememberAccount';
import { actingProfileId } from '@/store/selectors';
import type { UpdatedPost } from '@/store/slices/socialSlice';

import { Note } from '../look/Note';
import { SocialPage } from '../look/SocialPage';
import { actingId } from '../people/useActing';
import { changePost, notePost } from '../posts/changePost';
import { drawnPost, isGone } from '../posts/feedPost';
import { PostCard } from '../posts/PostCard';
import { PostList } from '../posts/PostList';

async function load(page: number) {
  const { posts, ...answer } = await socialService.getSavedPosts({ user_id: actingId(), page });
  return { ...answer, posts: posts?.map(post => ({ ...post, saved: 1 as const })) };
}

/** A post leaves the list once it is no longer saved. While that is being sent, it may still fail. */
const leaves = (post: FeedPost, updated: UpdatedPost | undefined) =>
  isGone(post, updated) || (!updated?.sending.length && !isSet(drawnPost(post, updated).saved));

const onTheWay = new Set<Id>();

/** Takes a post out of the saved ones, but only after the back end has agreed. */
async function unsave(post: FeedPost) {
  if (onTheWay.has(post.id)) return;
  onTheWay.add(post.id);
  const isStillActive = rememberAccount(actingProfileId);
  const isSent = await changePost(post, {
    kind: 'save',
    to: () => ({}),
    send: () => socialService.savePost({ post_id: post.id, user_id: actingId(), type: 0 }),
  });
  onTheWay.delete(post.id);
  if (isSent && isStillActive()) notePost(post, { state: { saved: false } });
}

const drawPost = (post: FeedPost) => <PostCard post={post} onSave={unsave} />;

/** The posts that the acting profile has saved. */
export const SavedPostsScreen = () => (
  <SocialPage header={null}>
    <PostList
      load={load}
      reloads="always"
      leaves={leaves}
      renderPost={drawPost}
      empty={<Note icon="bookmark-outline" title="No saved posts yet" />}
    />
  </SocialPage>
);
