import { request as ask } from 'node:http';
import { resolve } from 'node:path';

import serveStatic from '@fastify/static';
import type { FastifyInstance } from 'fastify';

import { isFromOwnPage } from './ownPages';

/** Whether a path belongs to a back end. Such paths never get the app's page. */
export const isBackEnd = (url: string) =>
  /^\/(api|ai|animation|__control|uploads|kept|documents|documetns|places|reachable|socket\.io|vehicle-enquiry|v1)\b/.test(
    url,
  );

/** Serves the built web app. Any other address also gets its page, which finds its own way. */
export async function serveWebApp(app: FastifyInstance, dist?: string) {
  if (dist)
    await app.register(serveStatic, {
      root: resolve(dist),
      setHeaders: (reply, path) =>
        void reply.header(
          'cache-control',
          path.includes('/_expo/static/') ? 'public, max-age=31536000, immutable' : 'no-cache',
        ),
    });
  app.setNotFoundHandler(async (request, reply) => {
    const isPage = request.method === 'GET' && request.headers.accept?.includes('text/html');
    if (dist && isPage && !isBackEnd(request.url)) return reply.sendFile('index.html');
    const message = `Nothing answers ${request.method} ${request.url}`;
    if (isBackEnd(request.url)) console.warn(message);
    return reply.code(404).send({ status: 404, message });
  });
}

/** Passes requests without a route on to the bundler, web sockets included, before their body is read. */
export function handToBundler(app: FastifyInstance, address: string) {
  const { hostname, port, origin } = new URL(address);
  const target = (headers: object) => ({
    hostname,
    port,
    headers: { ...headers, host: `${hostname}:${port}`, origin },
  });

  app.addHook('onRequest', async (request, reply) => {
    if (!request.is404 || isBackEnd(request.url)) return;
    reply.hijack();
    const { raw } = request;
    const handed = ask({ ...target(raw.headers), method: raw.method, path: raw.url }, answer => {
      reply.raw.writeHead(answer.statusCode ?? 502, answer.headers);
      answer.pipe(reply.raw);
    });
    handed.on('error', () => reply.raw.writeHead(502).end('The bundler does not answer.'));
    raw.pipe(handed);
    return reply;
  });

  app.server.on('upgrade', (request, socket, head) => {
    if (isBackEnd(request.url ?? '')) return;
    if (!isFromOwnPage(request)) return void socket.destroy();
    const handed = ask({ ...target(request.headers), path: request.url });
    handed.on('upgrade', (answer, bundler, first) => {
      const headers = Object.entries(answer.headers).map(([name, value]) => `${name}: ${value}\r\n`);
      socket.write(`HTTP/1.1 101 Switching Protocols\r\n${headers.join('')}\r\n`);
      bundler.write(head);
      socket.write(first);
      bundler.pipe(socket).pipe(bundler);
      bundler.on('error', () => socket.destroy());
      socket.on('error', () => bundler.destroy());
    });
    handed.on('error', () => socket.destroy());
    handed.end();
  });
}
