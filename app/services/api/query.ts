import type { Id } from '@/records/common';

type Value = string | number | boolean | null | undefined;

export type Query = Record<string, Value>;

const write = (query: Query) =>
  Object.entries(query)
    .filter(([, value]) => value !== undefined && value !== null && value !== '')
    .map(([name, value]) => `${encodeURIComponent(name)}=${encodeURIComponent(value as string)}`)
    .join('&');

/** "?a=1&b=2", without the members that hold no value. */
export const queryText = (query: Query) => `?${write(query)}`;

/** The members that hold a value: an empty text, 0 and false count as none. */
export const filled = <Values extends Query>(values: Values): Partial<Values> =>
  Object.fromEntries(Object.entries(values).filter(([, value]) => value)) as Partial<Values>;

/** The query of a list: the page, then the filters that are set. */
export const pageText = (page: number, filters: Query = {}) => `?page=${page}&${write(filled(filters))}`;

/** "/drivers/12". An id may come from a push message, so it is encoded. */
export const pathTo = (path: string, ...ids: Id[]) => [path, ...ids.map(encodeURIComponent)].join('/');

/** A range of dates is sent with both ends or not at all. */
export const dateRange = <From extends string, To extends string>(
  [fromName, toName]: readonly [From, To],
  from?: string | null,
  to?: string | null,
): Query => (from && to ? { [fromName]: from, [toName]: to } : {});
