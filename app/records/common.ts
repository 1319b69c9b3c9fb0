/** The back ends give an id now as a number, now as its text: compare with `sameId`. */
export type Id = number | string;

/** A switch of the back ends: a number, a boolean, or absent. */
export type Flag = number | boolean | null | undefined;

export const sameId = (a: Id | null | undefined, b: Id | null | undefined) =>
  a !== undefined && a !== null && b !== undefined && b !== null && String(a) === String(b);

/** Replaces the first entry with the same id where it stands, or appends the new one. */
export function upsertById<T extends { id: Id }>(list: T[], entry: T): T[] {
  const index = list.findIndex(held => sameId(held.id, entry.id));
  return index < 0 ? [...list, entry] : list.map((held, i) => (i === index ? entry : held));
}
