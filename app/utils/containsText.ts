type Text = string | number | null | undefined;

const contains = (text: Text, part: string) =>
  text != null && String(text).toLowerCase().includes(part.toLowerCase());

const withoutBlanks = (text: string) => text.replace(/\s/g, '');

/** What search fields of lists go by: "yj21klm" finds the plate "YJ21 KLM". */
export const containsText = (text: Text, typed: string) =>
  text != null && contains(withoutBlanks(String(text)), withoutBlanks(typed));

/** The value of the first rule that has one of its words in the name. */
export const byWordsIn = <Value>(
  name: string | null | undefined,
  rules: readonly (readonly [words: readonly string[], value: Value])[],
): Value | undefined => rules.find(([words]) => words.some(word => contains(name, word)))?.[1];
