import { useMemo } from 'react';

import type { FeedPost } from '@/records/social';
import { useAppSelector } from '@/store/hooks';

import { drawnPost } from './feedPost';

/** A post with all changes made here, whichever screen has made them. */
export function useDrawnPost(post: FeedPost): FeedPost {
  const updated = useAppSelector(state => state.social.updatedPosts[post.id]);
  return useMemo(() => drawnPost(post, updated), [post, updated]);
}
