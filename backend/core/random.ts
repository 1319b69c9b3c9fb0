/** Numbers that look random, but are the same at every start. */
export function createRandom(seed: number) {
  let state = seed;
  function next(): number {
    state = (state + 0x6d2b79f5) | 0;
    let t = Math.imul(state ^ (state >>> 15), 1 | state);
    t = (t + Math.imul(t ^ (t >>> 7), 61 | t)) ^ t;
    return ((t ^ (t >>> 14)) >>> 0) / 4294967296;
  }
  return {
    next,
    /** A whole number between the two, both included. */
    int: (from: number, to: number) => from + Math.floor(next() * (to - from + 1)),
    pick: <Item>(list: readonly Item[]): Item => list[Math.floor(next() * list.length)],
    chance: (share: number) => next() < share,
  };
}

export type Random = ReturnType<typeof createRandom>;

/** A seed made of a text, so that the same name always gives the same picture. */
export const seedOf = (text: string) =>
  [...text].reduce((hash, letter) => Math.imul(hash ^ letter.charCodeAt(0), 16777619), 2166136261);
