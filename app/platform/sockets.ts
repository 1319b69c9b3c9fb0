import type { ManagerOptions, SocketOptions } from 'socket.io-client';

import { fetchCode } from './fetchCode';

/** What the server learns of who connects, and how soon a lost connection is opened again. */
export type SocketSettings = Pick<
  Partial<ManagerOptions & SocketOptions>,
  'query' | 'reconnectionDelay' | 'reconnectionDelayMax' | 'randomizationFactor'
>;

export type LiveSocket = {
  on<Payload>(event: string, listener: (payload: Payload) => void): void;
  emit(event: string, payload: unknown): void;
  /** Sends an event, and sends it again while the server answers that it wasn't taken. Resolves after the last try. */
  emitWithRetry(event: string, payload: unknown, tries?: number): Promise<void>;
  close(): void;
};

/** Sends again at once as long as the answer is no, `tries` times at most. */
export async function sendUntilTaken(send: () => Promise<unknown>, tries: number) {
  for (let left = tries; left > 0; left--) if (await send()) return;
}

/**
 * Opens a Socket.IO connection. What is asked of it before it is connected is done afterwards, and a lost connection is
 * opened again.
 */
export function openSocket(address: string, settings?: SocketSettings): LiveSocket {
  let isClosed = false;
  // Only few screens need the client: it is loaded with the first socket.
  const opening = fetchCode(() => import('socket.io-client')).then(({ io }) => {
    if (isClosed) return undefined;
    // Sockets of one address would share a connection, but `query` holds for the whole connection.
    const socket = io(address, { ...settings, forceNew: true });
    socket.on('disconnect', reason => {
      // After this loss alone the client doesn't connect again by itself.
      if (reason !== 'io server disconnect') return;
      setTimeout(() => !isClosed && socket.connect(), settings?.reconnectionDelay ?? 1000);
    });
    return socket;
  });
  return {
    on: (event, listener) =>
      void opening.then(socket => socket?.on(event, listener as (...payload: unknown[]) => void)),
    emit: (event, payload) => void opening.then(socket => socket?.emit(event, payload)),
    emitWithRetry: (event, payload, tries = 3) =>
      opening.then(socket => {
        if (!socket) return undefined;
        return sendUntilTaken(
          () => new Promise(acknowledge => socket.emit(event, payload, acknowledge)),
          tries,
        );
      }),
    close() {
      isClosed = true;
      void opening.then(socket => socket?.disconnect());
    },
  };
}
