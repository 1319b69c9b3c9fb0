/** Index of the last "@" before the cursor, or -1. */
const atSignBefore = (text: string, cursor: number) => (cursor > 0 ? text.lastIndexOf('@', cursor - 1) : -1);

/** What was typed of a member's name, from the "@" to the cursor; nothing if no name is being typed. */
export function mentionAt(text: string, cursor: number): string | undefined {
  const start = atSignBefore(text, cursor);
  const word = text.slice(start + 1, cursor);
  return start < 0 || /\s/.test(word) ? undefined : word;
}

/** Replaces what was typed by the chosen name, and gives the cursor's place behind it. */
export function withMention(text: string, cursor: number, username: string) {
  const start = atSignBefore(text, cursor);
  if (start < 0) return { text, cursor };
  const [named, rest] = [`${text.slice(0, start)}@${username}`, text.slice(cursor)];
  return { text: `${named}${rest && !/^\s/.test(rest) ? ' ' : ''}${rest}`, cursor: named.length };
}

/** Splits a name by what was typed: every second piece is that. */
export function markedRuns(name: string, typed: string): string[] {
  if (!typed) return [name];
  const runs: string[] = [];
  let end = 0;
  const [lowName, lowTyped] = [name.toLowerCase(), typed.toLowerCase()];
  for (let at = lowName.indexOf(lowTyped); at >= 0; at = lowName.indexOf(lowTyped, end)) {
    runs.push(name.slice(end, at), name.slice(at, at + typed.length));
    end = at + typed.length;
  }
  return [...runs, name.slice(end)];
}
