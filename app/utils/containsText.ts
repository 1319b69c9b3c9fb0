/** What search fields of lists go by: whether a text contains what was typed, in capitals or not. */
export const containsText = (text: string | number | null | undefined, typed: string) =>
  text != null && String(text).toLowerCase().includes(typed.toLowerCase());

/** What the first rule says that has one of its words in a name. */
export const byWordsIn = <Value>(
  name: string | null | undefined,
  rules: readonly (readonly [words: readonly string[], value: Value])[],
): Value | undefined => rules.find(([words]) => words.some(word => containsText(name, word)))?.[1];
