import { useRef, useState } from 'react';

import { useRememberAccount } from '@/hooks/whoActs';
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
  const [isAsking, setIsAsking] = useState(false);
  const [isSending, setIsSending] = useState(false);
  const isRunning = useRef(false);
  const rememberAccount = useRememberAccount();
  const isReposted = isSet(post.user_reposted);

  async function send() {
    if (isRunning.current) return;
    isRunning.current = true;
    setIsSending(true);
    const isStillActive = rememberAccount();
    const [done, failed] = isReposted
      ? ['Repost deleted successfully!', 'Failed to delete repost']
      : ['Reposted successfully!', 'Failed to repost'];
    const note = await (isReposted ? takeBack : repost)(post).catch(() => undefined);
    isRunning.current = false;
    setIsSending(false);
    if (!isStillActive()) return;
    toasting.showToast(note ? done : failed, note ? 'success' : 'error');
    if (!note) return;
    setIsAsking(false);
    note();
  }

  return {
    isReposted,
    isAsking,
    isSending,
    ask: () => setIsAsking(true),
    close: () => setIsAsking(false),
    send,
  };
}
