import type { Server } from 'socket.io';

/** How a message goes on to the others. The id of what they write about stands behind both names. */
const relays: { hears: string; sends: string; write: (message: unknown) => unknown }[] = [
  { hears: 'sendChatToServer', sends: 'sendChatToClient', write: data => ({ data }) },
  { hears: 'commentAdded', sends: 'newComment', write: comment => comment },
];

/** Hands on what is written about an accident report or a ticket to everybody else who has it open. */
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
