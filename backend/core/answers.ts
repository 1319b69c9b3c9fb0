/** The main back end's answer to a request that it accepted. */
export const ok = <Data>(data?: Data, rest: object = {}) => ({ status: 200, data, ...rest });

/** An answer with an HTTP status of its own; a route throws it. */
export const refusal = (statusCode: number, body: object) =>
  Object.assign(new Error(`answered ${statusCode}`), { statusCode, body });

export const notFound = (what: string) => refusal(404, { status: 404, message: `${what} not found` });

/** A form with mistakes: the messages of each field. */
export function refuseFields(errors: Record<string, string | false | undefined>): void {
  const wrong = Object.entries(errors).filter(([, text]) => text);
  if (!wrong.length) return;
  throw refusal(422, {
    status: 422,
    message: 'The given data was invalid.',
    errors: Object.fromEntries(wrong.map(([field, text]) => [field, [text]])),
  });
}

/** The record with an id; the app sends ids now as numbers, now as text. */
export function byId<Item extends { id: number }>(list: Item[], id: unknown, what = 'Record'): Item {
  const item = list.find(held => String(held.id) === String(id));
  if (!item) throw notFound(what);
  return item;
}

export type Page<Item> = {
  data: Item[];
  current_page: number;
  last_page: number;
  per_page: number;
  total: number;
};

/** One page of a list; rows are written only for the page that is asked for. */
export function paged<Item, Row>(
  list: Item[],
  page: unknown,
  write: (item: Item) => Row,
  perPage = 15,
): Page<Row> {
  const current_page = Math.max(1, Number(page) || 1);
  const start = (current_page - 1) * perPage;
  return {
    data: list.slice(start, start + perPage).map(write),
    current_page,
    last_page: Math.max(1, Math.ceil(list.length / perPage)),
    per_page: perPage,
    total: list.length,
  };
}

export const nextId = (list: { id: number }[]) =>
  list.reduce((highest, { id }) => Math.max(highest, id), 0) + 1;
