import { useMemo } from 'react';

import { useAppSelector } from '@/store/hooks';

import { drawnPost, type FeedPost } from './feedPost';

/** A post as it stands now, whichever screen has changed it. */
export function useDrawnPost(post: FeedPost): FeedPost {
  const updated = useAppSelector(state => state.social.updatedPosts[post.id]);
  return useMemo(() => drawnPost(post, updated), [post, updated]);
}
