/** The stand-in serves the browser build too, so its address is the page's own. */
export const standInOrigin = typeof window === 'undefined' ? '' : window.location.origin;
