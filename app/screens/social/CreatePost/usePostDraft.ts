import { useEffect, useState } from 'react';

import { useSendOnce } from '@/hooks/useSendOnce';
import { sameId } from '@/records/common';
import { clockMs, isMadeSince, plainText } from '@/services/api';
import { socialService } from '@/services/socialService';
import { isVisitingNetwork } from '@/store/selectors';
import { dropPostDraft, keepPostDraft, type PostDraft } from '@/store/slices/socialSlice';
import { store } from '@/store/store';
import { createId } from '@/utils/ids';

import { actingId } from '../people/useActing';

/** Drafts that are being sent. They aren't offered again unless that fails. */
const onTheWay = new Set<string>();

function openDraft(): PostDraft {
  const by = actingId();
  const held = store
    .getState()
    .social.postDrafts.find(draft => sameId(draft.by, by) && !onTheWay.has(draft.id));
  return held ?? { id: createId(), by, caption: '', photos: [] };
}

type Written = Pick<PostDraft, 'caption' | 'place' | 'photos' | 'isPhotographed'>;

const lookOf = ({ caption, photos }: Written) => [actingId(), photos.length, caption.trim()].join(' ');

/** When posts were published from here, by what they look like. Two photos without a caption look the same. */
const publishedAt = new Map<string, number>();

/** Whether a post that was sent at `sentAt` has arrived. */
async function isOut(written: Written, sentAt: number): Promise<boolean> {
  // Another post that looks the same was published at about this time, so nobody can tell: better twice than never.
  if ((publishedAt.get(lookOf(written)) ?? 0) > sentAt - 2 * clockMs) return false;
  const { caption, photos } = written;
  const user_id = actingId();
  const { posts } = await socialService.fetchUserPosts({
    page: 1,
    type: 0,
    user_id,
    logged_in_user: user_id,
  });
  return Boolean(
    posts?.some(
      post =>
        plainText(post.caption) === plainText(caption) &&
        (post.media?.length ?? 0) === photos.length &&
        isMadeSince(post.created_at, sentAt),
    ),
  );
}

/**
 * Keeps a post on the device while it is being written, until it is published or given up: phones close the app behind its
 * own camera, or in a pocket while photos are being sent.
 */
export function usePostDraft() {
  const [draft] = useState(openDraft);
  const { id, by } = draft;
  const { sendOnce, lostTry } = useSendOnce(draft.sent);

  useEffect(
    () => () => {
      // Only "back" gives the draft up. If the whole visit to the network ends, it is kept.
      if (!onTheWay.has(id) && isVisitingNetwork(store.getState())) store.dispatch(dropPostDraft(id));
    },
    [id],
  );

  function keep(written: Written) {
    const { caption, place, photos, isPhotographed } = written;
    const isEmpty = !caption && !place && !photos.length && !isPhotographed;
    store.dispatch(isEmpty ? dropPostDraft(id) : keepPostDraft({ id, by, sent: lostTry(), ...written }));
  }

  return {
    /** The draft as it was when the page opened. */
    draft,
    keep,
    /** Sends the post, unless an earlier try has arrived. */
    async publish(written: Written, send: () => Promise<unknown>) {
      const look = lookOf(written);
      onTheWay.add(id);
      try {
        await sendOnce({
          look,
          send,
          find: sentAt => isOut(written, sentAt),
          note: () => keep(written),
        });
        publishedAt.set(look, Date.now());
        store.dispatch(dropPostDraft(id));
      } finally {
        onTheWay.delete(id);
      }
    },
  };
}
