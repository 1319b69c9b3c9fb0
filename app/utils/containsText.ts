/** What search fields of lists go by: whether a text contains what was typed, in capitals or not. */
export const containsText = (text: string | number | null | undefined, typed: string) =>
  text != null && String(text).toLowerCase().includes(typed.toLowerCase());
