import type { IncomingMessage } from 'node:http';
import { isIP } from 'node:net';

/**
 * A website can have its own name lead to this computer: its pages then count as the stand-in's in their browser. An
 * address can't be taken like this.
 */
function isAddressed({ headers: { host = '' } }: IncomingMessage): boolean {
  const [, inBrackets, plain = ''] = /^(?:\[(.+)\]|([^:]+))(?::\d+)?$/.exec(host) ?? [];
  return inBrackets ? isIP(inBrackets) === 6 : isIP(plain) === 4 || /^localhost$/i.test(plain);
}

/**
 * Whether a request comes from a page of the stand-in, or from no page at all, as those of phones do.
 * A browser sends other websites' requests here as well, and somebody may have one open beside the app.
 */
export const isFromOwnPage = (request: IncomingMessage) => {
  const { origin, host } = request.headers;
  return isAddressed(request) && (!origin || origin.replace(/^https?:\/\//, '') === host);
};

/** The live map stands in a frame that gives it no origin of its own. */
export const isFromOwnPageOrFrame = (request: IncomingMessage) =>
  isFromOwnPage(request) || (isAddressed(request) && request.headers.origin === 'null');
