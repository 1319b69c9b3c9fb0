import { useCallback, useEffect, useEffectEvent, useMemo, useState } from 'react';

import type { Id } from '@/records/common';
import { connections } from '@/services/checkNetwork/connections';

import { useRetryOnceConnected } from './useRetryOnceConnected';

/** What a list reads of a paged answer. */
export type Page<Row, Extra = undefined> = {
  rows?: Row[] | null;
  page?: number;
  lastPage?: number;
  /** What else the answer tells, such as counts. It stays until another answer tells it. */
  extra?: Extra;
};

/** The usual shape of a paged answer, as a page. */
export const asPage = <Row, Extra = undefined>(
  answer: { data?: Row[] | null; current_page?: number; last_page?: number } | null | undefined,
  extra?: Extra,
): Page<Row, Extra> | undefined =>
  answer ? { rows: answer.data, page: answer.current_page, lastPage: answer.last_page, extra } : undefined;

type Kind = 'load' | 'refresh' | 'next';

type Load<Row, Extra> = (page: number, kind: Kind) => Promise<Page<Row, Extra> | undefined>;

type Options<Row, Extra> = {
  /** Gives one page, counted from 1; nothing where no answer came. Without it the list stays empty. A pull is a "refresh". */
  load: Load<Row, Extra> | null;
  /** The filters that apply at once, or anything else that is written as JSON: a change loads the list afresh. */
  key?: unknown;
  /** Tells rows apart; by their `id` unless given. Rows without any are all shown. */
  idOf?: (row: Row) => Id | undefined;
  /**
   * Rows of the query that the device has. They can be used at once, and stay where they are: the answer brings them up
   * to date, and adds what is new below, so that no row comes under a thumb that was on its way to another.
   */
  onDevice?: () => Row[];
  onFailure?: (failure: unknown) => void;
};

/** Each load is an object of its own, made when it is asked for: React may run the change of a state twice. */
type Request<Row, Extra> = {
  kind: Kind;
  /** The new query that began it. */
  query?: string;
  /** With the filters of an earlier one, which it repeats. */
  load?: Load<Row, Extra> | null;
  /** Every page that is held, in place of the first alone. */
  isWhole?: boolean;
};

type State<Row, Extra> = {
  query: string | undefined;
  /** What is being waited for. */
  request?: Request<Row, Extra>;
  /** The last load has failed: what repeats it, and what `connections` said when it was sent. */
  failure?: { repeat: Request<Row, Extra>; at: number };
  rows: Row[];
  /** The rows are still those of the query before. */
  isOutdated?: boolean;
  /** The end was reached while this brought all pages up to date. Lists tell of it only once. */
  nextAfter?: Request<Row, Extra>;
  page: number;
  lastPage: number;
  /** Rows have moved up from the next page, so that the current one holds some that never came. */
  hasMovedUp?: boolean;
  extra?: Extra;
  /** What loaded the rows: further pages come from the same query, whatever the user has picked since. */
  loadedBy?: Load<Row, Extra> | null;
};

function withNext<Row, Extra>(held: State<Row, Extra>, request: Request<Row, Extra>): State<Row, Extra> {
  const { request: running, rows, failure } = held;
  if (held.page >= held.lastPage) return held;
  if (running) return running.isWhole && !held.isOutdated ? { ...held, nextAfter: running } : held;
  if (failure && !rows.length) return held;
  const isRepeated = failure?.repeat.kind === 'next';
  return { ...held, request, failure: isRepeated ? undefined : failure };
}

/** Asks for the first page, and afterwards for the next one if somebody waits for it at the end of the rows. */
function withRequest<Row, Extra>(held: State<Row, Extra>, request: Request<Row, Extra>): State<Row, Extra> {
  const { request: running, failure, nextAfter } = held;
  const isNextAwaited =
    [running?.kind, failure?.repeat.kind].includes('next') || (running && running === nextAfter);
  return { ...held, request, failure: undefined, nextAfter: isNextAwaited ? request : undefined };
}

const idOfRow = (row: unknown) => (row as { id?: Id }).id;

/**
 * The rows of a paged list. The latest request for a first page wins. A failure leaves the rows as they were, unless
 * another query gave them; what failed is repeated once the connection is back, or by `retry`.
 * `reload`, `startOver` and `refresh` take in what was set beside them, in the same event.
 */
export function usePagedList<Row, Extra = undefined>({
  load,
  key,
  idOf = idOfRow,
  onDevice,
  onFailure,
}: Options<Row, Extra>) {
  const query = JSON.stringify(key);
  // One for each query, since it is asked for while the list is drawn.
  const firstLoad = useMemo<Request<Row, Extra>>(() => ({ kind: 'load', query }), [query]);
  const [state, setState] = useState<State<Row, Extra>>(() => ({
    query,
    request: firstLoad,
    rows: onDevice?.() ?? [],
    page: 1,
    lastPage: 1,
  }));
  if (state.query !== query) {
    const known = onDevice ? { rows: onDevice(), page: 1, lastPage: 1 } : { isOutdated: true };
    setState({ ...state, ...known, query, request: firstLoad, failure: undefined });
  }

  const loaderOf = useEffectEvent(({ kind, load: repeated = load }: Request<Row, Extra>) =>
    kind === 'next' ? state.loadedBy : repeated,
  );
  const fetchPage = useEffectEvent(async (request: Request<Row, Extra>, isAwaited: () => boolean) => {
    const { kind, load: loadedBy, isWhole } = request;
    const first = kind === 'next' ? state.page + (state.hasMovedUp ? 0 : 1) : 1;
    const page = isWhole && state.rows.length ? state.page : first;
    let answer: Page<Row, Extra> = {};
    let rows: Row[] = [];
    // One after the other: on a weak signal, what the user opens meanwhile would wait behind them all.
    for (let number = first; number <= page && isAwaited(); number++) {
      const found = loadedBy ? await loadedBy(number, kind) : {};
      if (!found) throw found;
      // Some lists tell their counts with the first page alone.
      answer = { ...found, extra: found.extra ?? answer.extra };
      rows = withNewRows(rows, found.rows ?? [], idOf);
    }
    const place = { next: withNewRows, load: onDevice && updateInPlace, refresh: undefined }[kind];
    return (held: State<Row, Extra>): State<Row, Extra> => ({
      query,
      rows: place ? place(held.rows, rows, idOf) : rows,
      // Rows that stay are followed by the page after theirs.
      page: Math.max(answer.page || page, place ? held.page : 1),
      lastPage: answer.lastPage || (kind === 'next' ? held.lastPage : 1),
      extra: answer.extra ?? held.extra,
      failure: kind === 'next' ? held.failure : undefined,
      loadedBy,
    });
  });
  const reportFailure = useEffectEvent((failure: unknown) => onFailure?.(failure));

  const { request } = state;
  useEffect(() => {
    if (!request) return;
    let isAwaited = true;
    const sent = { ...request, load: loaderOf(request) };
    const failure = { repeat: sent, at: connections.get() };
    const following = { kind: 'next' } as const;
    fetchPage(sent, () => isAwaited).then(
      apply =>
        isAwaited &&
        setState(held => (held.nextAfter === request ? withNext(apply(held), following) : apply(held))),
      (reason: unknown) => {
        if (!isAwaited) return;
        setState(({ isOutdated, ...held }) => ({
          ...held,
          query,
          request: undefined,
          failure,
          rows: isOutdated ? [] : held.rows,
        }));
        reportFailure(reason);
      },
    );
    // Another request, or none: this answer comes too late.
    return () => {
      isAwaited = false;
    };
  }, [request, query]);

  /** Changes the rows on the device: a message just sent, a notification just read. */
  const changeRows = useCallback(
    (change: (rows: Row[]) => Row[]) => setState(held => ({ ...held, rows: change(held.rows) })),
    [],
  );

  /** Loads the first page under the placeholders of an empty list. */
  const reload = useCallback(() => {
    const request = { kind: 'load' } as const;
    setState(held => ({ ...held, request, failure: undefined }));
  }, []);

  /** The same with other filters: should it fail, no row of before must pass for one that fits them. */
  const startOver = useCallback(() => {
    changeRows(() => []);
    reload();
  }, [changeRows, reload]);

  /** Brings all pages up to date without a word, for a return to the list: what was in sight stays there. */
  const renew = useCallback(() => {
    const request = { kind: 'load', isWhole: true } as const;
    setState(held => withRequest(held, request));
  }, []);

  /** Loads the first page as a pull does. */
  const refresh = useCallback(() => {
    const [load, pull] = [{ kind: 'load' }, { kind: 'refresh' }] as const;
    const requestAfter = (running?: Kind) => (running === 'load' ? load : pull);
    setState(held => ({ ...held, request: requestAfter(held.request?.kind), failure: undefined }));
  }, []);

  /** After a change on the device: a first page that is on its way may have been read before it. */
  const askAgain = useCallback(
    () =>
      setState(held =>
        held.request && held.request.kind !== 'next' ? withRequest(held, { ...held.request }) : held,
      ),
    [],
  );

  /**
   * Loads the next page, unless there is none, a load runs, or the first has failed and left no rows to go on from. On a
   * return it waits until the others are up to date.
   */
  const next = useCallback(() => {
    const request = { kind: 'next' } as const;
    setState(held => withNext(held, request));
  }, []);

  /** Sends again what failed. */
  const retry = useCallback(
    () =>
      setState(held => (held.failure ? { ...held, request: held.failure.repeat, failure: undefined } : held)),
    [],
  );
  useRetryOnceConnected(state.failure?.at, retry);

  /**
   * Takes out what the back end has deleted. The next page begins with the current one again, or it would skip a row; it
   * comes by itself where no row is left.
   */
  const removeRows = useCallback(
    (isDeleted: (row: Row) => boolean) =>
      setState(held => {
        const rows = held.rows.filter(row => !isDeleted(row));
        const isUsedUp = !rows.length && held.page < held.lastPage;
        return {
          ...held,
          rows,
          hasMovedUp: true,
          // A page that is on its way may have been read before the deletion, or after it.
          request: held.request ? { ...held.request } : isUsedUp ? { kind: 'load' } : undefined,
        };
      }),
    [],
  );

  const isRenewing = Boolean(request?.isWhole) && state.rows.length > 0;

  return {
    rows: state.rows,
    extra: state.extra,
    /** The last one that is loaded. */
    page: state.page,
    hasNext: state.page < state.lastPage,
    isLoading: request?.kind === 'load' && load !== null && !isRenewing,
    isRenewing,
    isRefreshing: request?.kind === 'refresh',
    isLoadingNext: request !== undefined && (request.kind === 'next' || request === state.nextAfter),
    /** Which load has failed, until another begins. */
    failed: state.failure?.repeat.kind,
    /** A page has come: there is more than what was added on the device. */
    hasLoaded: state.loadedBy !== undefined,
    idOf,
    reload,
    startOver,
    renew,
    refresh,
    askAgain,
    next,
    retry,
    changeRows,
    removeRows,
  };
}

export type PagedRows<Row, Extra = undefined> = ReturnType<typeof usePagedList<Row, Extra>>;

/** Rows move down a page when new ones come in above them, and are answered again. */
export function withNewRows<Row>(held: Row[], added: Row[], idOf: (row: Row) => Id | undefined): Row[] {
  const heldIds = new Set(held.map(row => String(idOf(row))));
  return [...held, ...added.filter(row => idOf(row) === undefined || !heldIds.has(String(idOf(row))))];
}

function updateInPlace<Row>(held: Row[], answered: Row[], idOf: (row: Row) => Id | undefined): Row[] {
  const fresh = new Map(answered.map(row => [String(idOf(row)), row]));
  const updated = held.map(row => fresh.get(String(idOf(row))) ?? row);
  return withNewRows(updated, answered, idOf);
}
