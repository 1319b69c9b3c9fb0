import type { ManagerOptions, SocketOptions } from 'socket.io-client';

import { fetchCode } from './fetchCode';

/** What the server learns of who connects, and how soon a lost connection is sought again. */
export type SocketSettings = Pick<
  Partial<ManagerOptions & SocketOptions>,
  'query' | 'reconnectionDelay' | 'reconnectionDelayMax' | 'randomizationFactor'
>;

export type LiveSocket = {
  on<Payload>(event: string, listener: (payload: Payload) => void): void;
  emit(event: string, payload: unknown): void;
  /** Asks whether the event was taken, and sends it again while the server says no. Resolves when that has ended. */
  emitWithRetry(event: string, payload: unknown, tries?: number): Promise<void>;
  close(): void;
};

/** Sends again at once what wasn't taken. */
export async function sendUntilTaken(send: () => Promise<unknown>, tries: number) {
  for (let left = tries; left > 0; left--) if (await send()) return;
}

/**
 * Opens a Socket.IO connection. It looks after itself: what is asked of it while it connects is done then, and a lost
 * connection is sought for as long as it is open.
 */
export function openSocket(address: string, settings?: SocketSettings): LiveSocket {
  let isClosed = false;
  // Few screens need one, so the client is no part of the start.
  const opening = fetchCode(() => import('socket.io-client')).then(({ io }) => {
    if (isClosed) return undefined;
    // What a query says holds for a connection as a whole, which sockets of one address would share.
    const socket = io(address, { ...settings, forceNew: true });
    socket.on('disconnect', reason => {
      // The one loss after which the client doesn't try again by itself.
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
