import type { IncomingMessage } from 'node:http';
import { isIP } from 'node:net';

/**
 * Whether the request names the stand-in by an address or `localhost`. Any website can make its own name lead to this
 * computer, and a browser would then take its pages for the stand-in's.
 */
function isAddressed({ headers: { host = '' } }: IncomingMessage): boolean {
  const [, inBrackets, plain = ''] = /^(?:\[(.+)\]|([^:]+))(?::\d+)?$/.exec(host) ?? [];
  return inBrackets ? isIP(inBrackets) === 6 : isIP(plain) === 4 || /^localhost$/i.test(plain);
}

/**
 * Whether a request comes from a page of the stand-in or, as from phones, from no page. Somebody may have another website
 * open in the same browser, which could send requests here.
 */
export const isFromOwnPage = (request: IncomingMessage) => {
  const { origin, host } = request.headers;
  return isAddressed(request) && (!origin || origin.replace(/^https?:\/\//, '') === host);
};

/** Also allows the live map, whose frame has no origin of its own. */
export const isFromOwnPageOrFrame = (request: IncomingMessage) =>
  isFromOwnPage(request) || (isAddressed(request) && request.headers.origin === 'null');
