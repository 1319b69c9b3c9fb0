import { useState } from 'react';

import { activeUserId, ownUnfinished } from '@/store/selectors';
import {
  begunAccident,
  fileWork,
  type AccidentKind,
  type BegunAccident,
} from '@/store/slices/unfinishedSlice';
import { store } from '@/store/store';

/**
 * Keeps a report on the device for whoever enters it, until it is sent or given up: a refused token, a notification for
 * another account or the phone itself may close the form before that. `begun` is what was kept.
 */
export function useReportDraft(kind: AccidentKind) {
  const [author] = useState(() => activeUserId(store.getState()));
  const [begun] = useState(() => begunAccident(ownUnfinished(store.getState()), kind));
  const [begunAt] = useState(() => begun?.begunAt ?? Date.now());

  function file(draft?: Omit<BegunAccident, 'begunAt'>) {
    if (author === undefined) return;
    store.dispatch(fileWork({ driverId: author, [kind]: draft && { ...draft, begunAt } }));
  }
  return { begun, file };
}
