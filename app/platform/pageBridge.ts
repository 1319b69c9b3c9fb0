/**
 * Lets a page within a browser's frame exchange messages with the app; on phones the web view brings this along. Pages
 * that the app makes get it by themselves, and a server's page may carry it, too. Any website could frame such a server's
 * page, so it speaks to its own origin alone. A page that the app made has no origin, and nobody else can frame it.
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

/** Puts a script before everything else in a page, but after its doctype. */
export const withScript = (html: string, script: string) =>
  html.replace(/^\s*(<!doctype[^>]*>)?/i, start => `${start}<script>${script}</script>`);
