type Value = string | number | boolean | null | undefined;

export type Query = Record<string, Value>;

const write = (query: Query) =>
  Object.entries(query)
    .filter(([, value]) => value !== undefined && value !== null && value !== '')
    .map(([name, value]) => `${encodeURIComponent(name)}=${encodeURIComponent(value as string)}`)
    .join('&');

/** "?a=1&b=2" of the members that hold a value. */
export const queryText = (query: Query) => `?${write(query)}`;

/** The lists' own form: the page, an "&", then the filters that are set. 0 and false set none. */
export const pageText = (page: number, filters: Query = {}) =>
  `?page=${page}&${write(Object.fromEntries(Object.entries(filters).filter(([, value]) => value)))}`;

/** A date range is sent only as a pair. */
export const dateRange = <From extends string, To extends string>(
  [fromName, toName]: readonly [From, To],
  from?: string | null,
  to?: string | null,
): Query => (from && to ? { [fromName]: from, [toName]: to } : {});
