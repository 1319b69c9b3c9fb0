import type { IncomingMessage } from 'node:http';

/**
 * Whether a request comes from a page of the stand-in, or from no page at all, as those of phones do.
 * A browser sends other websites' requests here as well, and somebody may have one open beside the app.
 */
export const isFromOwnPage = ({ headers: { origin, host } }: IncomingMessage) =>
  !origin || origin.replace(/^https?:\/\//, '') === host;

/** The live map stands in a frame that gives it no origin of its own. */
export const isFromOwnPageOrFrame = (request: IncomingMessage) =>
  request.headers.origin === 'null' || isFromOwnPage(request);
