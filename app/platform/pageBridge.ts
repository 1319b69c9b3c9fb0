/**
 * What a page needs to speak with the app from within a browser's frame, where nothing injects it.
 * Pages that the app makes get it by themselves; a server's page may carry it too. Any website can frame that one,
 * so it speaks to its own origin alone; a page that the app made has none, and nobody else can frame it.
 */
export const pageBridge = `
if (parent !== window) {
  const isMade = location.origin === 'null';
  const home = isMade ? '*' : location.origin;
  window.ReactNativeWebView = { postMessage: text => parent.postMessage(String(text), home) };
  window.addEventListener('message', event => {
    if (event.source !== parent || !event.data || !event.data.runScript) return;
    if (!isMade && event.origin !== home) return;
    event.stopImmediatePropagation();
    (0, eval)(event.data.runScript);
  });
}`;

/** Puts a script before everything else in a page, but for the line that makes the browser follow the standards. */
export const withScript = (html: string, script: string) =>
  html.replace(/^\s*(<!doctype[^>]*>)?/i, start => `${start}<script>${script}</script>`);
