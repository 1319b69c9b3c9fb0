/** The main back end's answer to a request that it accepted. */
export const ok = <Data>(data?: Data, rest: object = {}) => ({ status: 200, data, ...rest });

/** Refuses a request with this HTTP status. To be thrown by a route. */
export const refusal = (statusCode: number, body: object) =>
  Object.assign(new Error(`answered ${statusCode}`), { statusCode, body });

export const notFound = (what: string) => refusal(404, { status: 404, message: `${what} not found` });

/** Refuses a form with a message for each field that has one. */
export function refuseFields(errors: Record<string, string | false | undefined>): void {
  const wrong = Object.entries(errors).filter(([, text]) => text);
  if (!wrong.length) return;
  throw refusal(422, {
    status: 422,
    message: 'The given data was invalid.',
    errors: Object.fromEntries(wrong.map(([field, text]) => [field, [text]])),
  });
}

/** Finds a record by its id, which the app sends as a number or text. */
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

/** One page of a list. Only its rows are turned into records. */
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
