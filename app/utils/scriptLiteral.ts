/** Any plain value as it may stand in a page's script: no text can end the script or the page. */
export const scriptLiteral = (value: unknown): string =>
  JSON.stringify(value ?? null).replace(/</g, '\\u003c');
