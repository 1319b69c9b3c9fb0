/** Stands before the report's own page, so it holds for everything in that. */
const guard = `<!doctype html><meta charset="utf-8"><meta http-equiv="Content-Security-Policy"
  content="script-src 'none'; object-src 'none'; form-action 'none'; base-uri 'none'">`;

/** A report as a page in which no script may run: it holds what people have typed, and is shown as a part of the app. */
export const withoutScripts = (html: string) => guard + html;
