import { useEffect, useState } from 'react';

import { sameId } from '@/records/common';
import { dropPostDraft, keepPostDraft, type PostDraft } from '@/store/slices/socialSlice';
import { store } from '@/store/store';
import { createId } from '@/utils/ids';

import { actingId } from '../people/useActing';

/** A post whose page was left while it is being sent isn't offered again before that has failed. */
const onTheWay = new Set<string>();

function openDraft(): PostDraft {
  const by = actingId();
  const held = store
    .getState()
    .social.postDrafts.find(draft => sameId(draft.by, by) && !onTheWay.has(draft.id));
  return held ?? { id: createId(), by, caption: '', photos: [] };
}

/**
 * What is written of a post rests on the device until it is published or given up: phones close the app behind its own
 * camera, or in a pocket while photos are on their way.
 */
export function usePostDraft() {
  const [draft] = useState(openDraft);
  const { id, by } = draft;

  useEffect(
    () => () => {
      // A tapped notification ends the visit, and gives nothing up.
      if (!onTheWay.has(id) && store.getState().app.isSocial) store.dispatch(dropPostDraft(id));
    },
    [id],
  );

  return {
    /** As it was found. */
    draft,
    keep(written: Omit<PostDraft, 'id' | 'by'>) {
      const isEmpty = !written.caption && !written.place && !written.photos.length;
      store.dispatch(isEmpty ? dropPostDraft(id) : keepPostDraft({ id, by, ...written }));
    },
    async publish(send: () => Promise<unknown>) {
      onTheWay.add(id);
      try {
        await send();
        store.dispatch(dropPostDraft(id));
      } finally {
        onTheWay.delete(id);
      }
    },
  };
}
