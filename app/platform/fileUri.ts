/** Some pickers give a path without "file://", which whoever reads the file needs. */
export const withFileScheme = (uri: string) => (/^\w[\w+.-]*:/.test(uri) ? uri : `file://${uri}`);
