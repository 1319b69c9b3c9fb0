import { useEffect, useEffectEvent, useRef } from 'react';

import { appConstants } from '@/constants/appConstants';
import { openSocket, type LiveSocket, type SocketSettings } from '@/platform/sockets';
import type { Id } from '@/records/common';
import { useAppSelector } from '@/store/hooks';
import { activeUserId } from '@/store/selectors';

type Options<Payload> = {
  /** What people write about. It stands behind the names of its events, and in the greeting of the connection. */
  id: Id;
  /** Tells the others of a message. */
  sends?: string;
  /** Tells of a message that somebody else has sent. */
  hears: string;
  onMessage: (payload: Payload, socket: LiveSocket) => void;
  /** The connection was lost and is back. What others have sent meanwhile doesn't come any more: load it. */
  onReconnect?: () => void;
  /** Only where one may write is there a connection. */
  isOpen?: boolean;
  settings?: Omit<SocketSettings, 'query'>;
};

type Thread = { socket: LiveSocket; running: Set<Promise<unknown>> };

/** How long the others may still learn of what was sent last, once the chat is left. */
const mostAfterLeavingMs = 10_000;

async function closeOnceAnnounced({ socket, running }: Thread) {
  const timer = setTimeout(socket.close, mostAfterLeavingMs);
  while (running.size) await Promise.allSettled(running);
  clearTimeout(timer);
  socket.close();
}

/** Carries the messages of one thread between those who have it open. */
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
    // Older apps also tell of messages that were refused, and then of nothing.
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
   * Tells the others of a message once it is saved, also when the chat is left meanwhile. Gives what the save gives.
   * `tell` is for a chat that has more to say than the one event.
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
