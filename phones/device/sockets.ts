import { WebSocket } from 'ws';

import type { Around } from './natives';

/** Connects the app's web sockets to the back end. */
export function sockets({ emit, engine, localize }: Around) {
  const open = new Map<number, WebSocket>();
  engine.atEnd(() => open.forEach(socket => socket.terminate()));
  return {
    WebSocketModule: {
      connect(address: string, protocols: string[] | null, _: object, id: number) {
        const socket = new WebSocket(localize(address), [...(protocols ?? [])]);
        open.set(id, socket);
        socket.on('open', () => emit('websocketOpen', { id, protocol: socket.protocol }));
        socket.on('message', (data, isBinary) =>
          emit('websocketMessage', {
            id,
            type: isBinary ? 'binary' : 'text',
            data: data.toString(isBinary ? 'base64' : 'utf8'),
          }),
        );
        socket.on('close', (code, reason) => emit('websocketClosed', { id, code, reason: String(reason) }));
        socket.on('error', ({ message }) => emit('websocketFailed', { id, message }));
      },
      send: (text: string, id: number) => open.get(id)?.send(text),
      sendBinary: (base64: string, id: number) => open.get(id)?.send(Buffer.from(base64, 'base64')),
      close: (code: number, reason: string, id: number) => open.get(id)?.close(code, reason),
    },
  };
}
