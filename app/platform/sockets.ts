export type LiveSocket = {
  on<Payload>(event: string, listener: (payload: Payload) => void): void;
  emit(event: string, payload: unknown): void;
  close(): void;
};

/** Opens a Socket.IO connection. It looks after itself: what is asked of it while it connects is done then. */
export function openSocket(address: string): LiveSocket {
  let isClosed = false;
  // Few screens need one, so the client is no part of the start.
  const opening = import('socket.io-client').then(({ io }) => (isClosed ? undefined : io(address)));
  return {
    on: (event, listener) =>
      void opening.then(socket => socket?.on(event, listener as (...payload: unknown[]) => void)),
    emit: (event, payload) => void opening.then(socket => socket?.emit(event, payload)),
    close() {
      isClosed = true;
      void opening.then(socket => socket?.disconnect());
    },
  };
}
