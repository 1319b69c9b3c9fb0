import { useEffect, useRef, useState } from 'react';

import { sameId } from '@/records/common';
import { hasArrived } from '@/services/api';
import { socialService } from '@/services/socialService';
import { isVisitingNetwork } from '@/store/selectors';
import { dropPostDraft, keepPostDraft, type PostDraft } from '@/store/slices/socialSlice';
import { store } from '@/store/store';
import { readUtcDate } from '@/utils/dates';
import { createId } from '@/utils/ids';

import { actingId } from '../people/useActing';
import { clockMs, isSameText } from '../useSendOnce';

/** A post whose page was left while it is being sent isn't offered again before that has failed. */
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

/** When posts went out from here, by their look: a second photo without words has that of the first. */
const publishedAt = new Map<string, number>();

/** Whether a post is out that was sent at a time: on a weak signal the answer gets lost more easily than the post. */
async function isOut(written: Written, sentAt: number): Promise<boolean> {
  // Twice is better than never.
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
        isSameText(post.caption, caption) &&
        (post.media?.length ?? 0) === photos.length &&
        Number(readUtcDate(post.created_at ?? '')) > sentAt - clockMs,
    ),
  );
}

/**
 * What is written of a post rests on the device until it is published or given up: phones close the app behind its own
 * camera, or in a pocket while photos are on their way.
 */
export function usePostDraft() {
  const [draft] = useState(openDraft);
  const { id, by } = draft;
  const sent = useRef(draft.sent);

  useEffect(
    () => () => {
      // Whatever ends the whole visit gives nothing up.
      if (!onTheWay.has(id) && isVisitingNetwork(store.getState())) store.dispatch(dropPostDraft(id));
    },
    [id],
  );

  function keep(written: Written) {
    const { caption, place, photos, isPhotographed } = written;
    const isEmpty = !caption && !place && !photos.length && !isPhotographed;
    store.dispatch(isEmpty ? dropPostDraft(id) : keepPostDraft({ id, by, sent: sent.current, ...written }));
  }

  return {
    /** As it was found. */
    draft,
    keep,
    /** Sends it, unless it has arrived with an earlier try. */
    async publish(written: Written, send: () => Promise<unknown>) {
      const look = lookOf(written);
      onTheWay.add(id);
      try {
        // Other words are another post.
        if (sent.current?.look !== look) sent.current = undefined;
        const isPublished = sent.current && (await hasArrived(isOut(written, sent.current.at)));
        // Another profile may act by now: it would go out in that one's name.
        if (!sameId(actingId(), by)) throw undefined;
        if (!isPublished) {
          sent.current ??= { at: Date.now(), look };
          keep(written);
          await send();
        }
        publishedAt.set(look, Date.now());
        store.dispatch(dropPostDraft(id));
      } finally {
        onTheWay.delete(id);
      }
    },
  };
}
