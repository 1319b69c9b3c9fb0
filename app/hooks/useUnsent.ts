import { useContext, useEffect, useEffectEvent, useState } from 'react';

import { isVisitingNetwork } from '@/store/selectors';
import { store } from '@/store/store';

import { WhoActs } from './whoActs';

const drafts = new Map<string, unknown>();

/**
 * What was written here and wasn't taken, after its screen was left: it waits for the next visit of the same account or
 * profile. `name` tells it apart from what is written elsewhere.
 */
export function useUnsent<Draft>(name: string) {
  // Whoever wrote it need not be active any more when it is filed: a refused token signs people out.
  const whoActs = useContext(WhoActs);
  const [author] = useState(() => whoActs(store.getState()));
  const key = `${author} ${name}`;
  const find = () => ({ key, unsent: drafts.get(key) as Draft | undefined });
  const [found, setFound] = useState(find);
  if (found.key !== key) setFound(find);
  useEffect(() => void drafts.delete(key), [key]);
  return { unsent: found.unsent, keepUnsent: (draft: Draft) => void drafts.set(key, draft) };
}

/**
 * On the drivers' network a tapped notification leads out from under whatever is being written, and so does a refused
 * token of the fleet app: `keep` files that.
 */
export function useKeptAtEnd(keep: () => unknown) {
  const keepWritten = useEffectEvent(keep);
  useEffect(
    () => () => {
      if (!isVisitingNetwork(store.getState())) keepWritten();
    },
    [],
  );
}
