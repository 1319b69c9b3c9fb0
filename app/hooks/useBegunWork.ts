import { useRef, useState } from 'react';

import { activeUserId, ownUnfinished } from '@/store/selectors';
import { begunWork, fileWork, type BegunWork, type UnfinishedWork } from '@/store/slices/unfinishedSlice';
import { store } from '@/store/store';

/**
 * Keeps a long form on the device for whoever fills it in, until it is sent or given up: a refused token, a notification for
 * another account or the phone itself may close the form before that. `begun` is what was kept, if
 * `isOfThis` record.
 */
export function useBegunWork<Kind extends keyof BegunWork>(
  kind: Kind,
  isOfThis: (begun: NonNullable<UnfinishedWork[Kind]>) => boolean = () => true,
) {
  const [author] = useState(() => activeUserId(store.getState()));
  const [begun] = useState(() => {
    const held = begunWork(ownUnfinished(store.getState()), kind);
    return held && isOfThis(held) ? held : undefined;
  });
  const [begunAt] = useState(() => begun?.begunAt ?? Date.now());
  const isOver = useRef(false);

  function file(draft?: Omit<BegunWork[Kind], 'begunAt'>) {
    if (author === undefined || isOver.current) return;
    store.dispatch(fileWork({ driverId: author, [kind]: draft && { ...draft, begunAt } }));
  }
  return {
    begun,
    file,
    /** For what was sent or given up: from then on nothing of it is kept. */
    end() {
      file();
      isOver.current = true;
    },
    isOver: () => isOver.current,
  };
}
