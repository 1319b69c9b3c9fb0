import type { Server } from 'socket.io';

/** Which event is sent on under which name. The id of the report or ticket is added to both. */
const relays: { hears: string; sends: string; write: (message: unknown) => unknown }[] = [
  { hears: 'sendChatToServer', sends: 'sendChatToClient', write: data => ({ data }) },
  { hears: 'commentAdded', sends: 'newComment', write: comment => comment },
];

/** Sends chat messages about accident reports and tickets on to everybody who has the same one open. */
export const relayThreads = (io: Server) =>
  io.on('connection', socket =>
    socket.onAny((event: string, message: unknown, acknowledge?: (isTaken: boolean) => void) => {
      const [, name, id] = /^([a-z]+)(\d+)$/i.exec(event) ?? [];
      const relay = relays.find(({ hears }) => hears === name);
      if (!relay) return;
      socket.broadcast.emit(relay.sends + id, relay.write(message));
      acknowledge?.(true);
    }),
  );
