import { useAppSelector } from '@/store/hooks';
import { activeUserId } from '@/store/selectors';

import type { Screen } from './routes';

type Params = Record<string, unknown>;

/** Builds a screen when it is first shown; from then on it stays built. */
export function lazyScreen(load: () => Screen): Screen {
  let Loaded: Screen | undefined;
  return function LazyScreen(props: object) {
    Loaded ??= load();
    return <Loaded {...props} />;
  };
}

/**
 * The same for a screen that shows one record: another record, or another account, gets a screen of its own.
 * Otherwise a second notification would leave the first record on the screen while the second gets signed.
 */
export function recordScreen(
  load: () => Screen,
  idOf: (params: Params) => unknown = params => params.id,
): Screen {
  const Lazy = lazyScreen(load);
  return function RecordScreen(props: { route: { params?: Params } }) {
    const userId = useAppSelector(activeUserId);
    return <Lazy key={`${userId}:${idOf(props.route.params ?? {})}`} {...props} />;
  };
}

/** Of a route that takes the row of a list. */
export const idOfItem = ({ item }: Params) => (item as { id?: unknown } | undefined)?.id;
