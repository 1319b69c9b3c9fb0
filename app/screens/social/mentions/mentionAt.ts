/** Where the last "@" before the cursor stands; -1 for none. */
const atSignBefore = (text: string, cursor: number) => (cursor > 0 ? text.lastIndexOf('@', cursor - 1) : -1);

/** What was typed of a member's name: from the "@" to the cursor. None where no name is being typed. */
export function mentionAt(text: string, cursor: number): string | undefined {
  const start = atSignBefore(text, cursor);
  const word = text.slice(start + 1, cursor);
  return start < 0 || /\s/.test(word) ? undefined : word;
}

/** The text with a chosen member's name in the place of what was typed of it, and the cursor behind that. */
export function withMention(text: string, cursor: number, username: string) {
  const start = atSignBefore(text, cursor);
  if (start < 0) return { text, cursor };
  const [named, rest] = [`${text.slice(0, start)}@${username}`, text.slice(cursor)];
  return { text: `${named}${rest && !/^\s/.test(rest) ? ' ' : ''}${rest}`, cursor: named.length };
}

/** A name in pieces, every other of which is what was typed. */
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
