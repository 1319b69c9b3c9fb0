import { useEffect, useEffectEvent, useRef } from 'react';

import { appConstants } from '@/constants/appConstants';
import { openSocket, type LiveSocket, type SocketSettings } from '@/platform/sockets';
import type { Id } from '@/records/common';
import { useAppSelector } from '@/store/hooks';
import { activeUserId } from '@/store/selectors';

type Options<Payload> = {
  /**
   * Id of the record that the chat is about. The server expects it after the names of the events, and in the connection's
   * query.
   */
  id: Id;
  /** Name of the event that tells others of a message. */
  sends?: string;
  /** Name of the event that tells of somebody else's message. */
  hears: string;
  onMessage: (payload: Payload, socket: LiveSocket) => void;
  /** The connection was lost and is back. Messages that others have sent meanwhile don't come by themselves: load them. */
  onReconnect?: () => void;
  /** There is a connection only while the user may write. */
  isOpen?: boolean;
  settings?: Omit<SocketSettings, 'query'>;
};

type Thread = { socket: LiveSocket; running: Set<Promise<unknown>> };

/** How long a message that was sent last may still reach the others after the chat was left. */
const mostAfterLeavingMs = 10_000;

async function closeOnceAnnounced({ socket, running }: Thread) {
  const timer = setTimeout(socket.close, mostAfterLeavingMs);
  while (running.size) await Promise.allSettled(running);
  clearTimeout(timer);
  socket.close();
}

/** Tells those who have the same chat open of new messages, and hears of theirs. */
export function useThreadSocket<Payload>({
  id,
  sends,
  hears,
  onMessage,
  onReconnect,
  isOpen = true,
  settings,
}: Options<Payload>) {
  const userID = useAppSelector(activeUserId);
  const thread = useRef<Thread>(undefined);
  const hear = useEffectEvent(onMessage);
  const catchUp = useEffectEvent(() => onReconnect?.());
  const open = useEffectEvent((query: Record<string, unknown>) =>
    openSocket(`${appConstants.livechat}/`, { reconnectionDelay: 1000, ...settings, query }),
  );

  useEffect(() => {
    if (!isOpen || userID === undefined) return;
    let isLeft = false;
    let hasBeenOpen = false;
    const opened = { socket: open({ userID, report: id }), running: new Set<Promise<unknown>>() };
    opened.socket.on('connect', () => {
      if (hasBeenOpen && !isLeft) catchUp();
      hasBeenOpen = true;
    });
    // Older apps also send this event for messages that were refused: it is empty then.
    opened.socket.on<Payload | null>(
      `${hears}${id}`,
      payload => !isLeft && payload && hear(payload, opened.socket),
    );
    thread.current = opened;
    return () => {
      isLeft = true;
      void closeOnceAnnounced(opened);
    };
  }, [id, hears, isOpen, userID]);

  /**
   * Tells the others of a message once `save` has saved it, even if the chat was left meanwhile. Gives what `save` gives.
   * `tell` is for chats that send more than the one event.
   */
  return function announce<Saved>(
    saving: Promise<Saved>,
    tell = (socket: LiveSocket, saved: Saved): unknown => socket.emitWithRetry(`${sends}${id}`, saved),
  ): Promise<Saved> {
    const { socket, running } = thread.current ?? {};
    const telling = saving.then(saved => saved && socket && tell(socket, saved));
    const end = () => running?.delete(telling);
    running?.add(telling);
    telling.then(end, end);
    return saving;
  };
}
