import { useContext, useEffect, useEffectEvent, useState } from 'react';

import { isVisitingNetwork } from '@/store/selectors';
import { store } from '@/store/store';

import { WhoActs } from './whoActs';

const drafts = new Map<string, unknown>();

/**
 * Keeps what was written but not sent when a screen is left, for the next visit of the same account or profile. `name`
 * tells it apart from what is written elsewhere. Without a name, nothing is kept.
 */
export function useUnsent<Draft>(name: string) {
  // The author is noted now: a refused token may have signed them out when the draft is filed.
  const whoActs = useContext(WhoActs);
  const [author] = useState(() => whoActs(store.getState()));
  const key = `${author} ${name}`;
  const find = () => ({ key, unsent: drafts.get(key) as Draft | undefined });
  const [found, setFound] = useState(find);
  if (found.key !== key) setFound(find);
  useEffect(() => void drafts.delete(key), [key]);
  return { unsent: found.unsent, keepUnsent: (draft: Draft) => void (name && drafts.set(key, draft)) };
}

/**
 * For the drivers' network, where a tapped notification or a refused token may end a visit while somebody is writing:
 * `keep` is called then, and files that.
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
