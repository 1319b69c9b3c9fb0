/**
 * What a page needs to speak with the app from within a browser's frame, where nothing injects it.
 * Pages that the app makes get it by themselves; a server's page may carry it too.
 */
export const pageBridge = `
window.ReactNativeWebView = { postMessage: text => parent.postMessage(String(text), '*') };
window.addEventListener('message', event => {
  if (event.source !== parent || !event.data || !event.data.runScript) return;
  event.stopImmediatePropagation();
  (0, eval)(event.data.runScript);
});`;

/** Puts a script before everything else in a page, but for the line that makes the browser follow the standards. */
export const withScript = (html: string, script: string) =>
  html.replace(/^\s*(<!doctype[^>]*>)?/i, start => `${start}<script>${script}</script>`);
