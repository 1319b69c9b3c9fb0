/** Pickers give a path now with and now without its scheme; what reads the file wants it with one. */
export const withFileScheme = (uri: string) => (/^\w[\w+.-]*:/.test(uri) ? uri : `file://${uri}`);
