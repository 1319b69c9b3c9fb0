import { useState } from 'react';

import { useSave } from '@/hooks/useSave';
import { toasting } from '@/platform/toasts';
import { sameId } from '@/records/common';
import { isSet, type FeedPost } from '@/records/social';
import { socialService } from '@/services/socialService';

import { actingId } from '../people/useActing';
import { notePost } from './changePost';

async function repost(post: FeedPost) {
  await socialService.repost({ post_id: post.id, user_id: actingId() });
  return () => notePost(post, { state: { reposts: (post.reposts ?? 0) + 1, user_reposted: 1 } });
}

async function takeBack(post: FeedPost) {
  const ownId = actingId();
  const answer = await socialService.deleteRepost({ original_post_id: post.id, user_id: ownId });
  const listed = sameId(post.reposted_by?.id, ownId) ? post.repost_id : undefined;
  const endedRepost = answer?.repost_id ?? listed ?? undefined;
  return () =>
    notePost(post, {
      state: { reposts: Math.max(0, (post.reposts ?? 0) - 1), user_reposted: 0 },
      endedRepost,
    });
}

/** Reposts a post, or takes the repost back, after a sheet has asked. */
export function useRepost(post: FeedPost) {
  const isReposted = isSet(post.user_reposted);
  // Held, since the post has changed by the time the sheet closes: it would ask the opposite for a moment.
  const [{ isAsking, isDeletion }, setQuestion] = useState({ isAsking: false, isDeletion: false });
  const { isSaving: isSending, save } = useSave();
  const close = () => setQuestion({ isAsking: false, isDeletion });

  const send = () =>
    save({
      send: () => (isDeletion ? takeBack : repost)(post),
      onSaved(note) {
        toasting.showToast(isDeletion ? 'Repost deleted successfully!' : 'Reposted successfully!', 'success');
        close();
        note();
      },
      onRefused: () =>
        toasting.showToast(isDeletion ? 'Failed to delete repost' : 'Failed to repost', 'error'),
    });

  return {
    isReposted,
    isAsking,
    isDeletion,
    isSending,
    ask: () => setQuestion({ isAsking: true, isDeletion: isReposted }),
    close,
    send,
  };
}
