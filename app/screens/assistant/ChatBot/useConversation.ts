import { useEffect, useEffectEvent, useMemo, useRef, useState } from 'react';

import { appConstants } from '@/constants/appConstants';
import { openTextSocket, type TextSocket } from '@/platform/textSocket';
import { useAppSelector } from '@/store/hooks';
import { activeUserId, isConnected } from '@/store/selectors';

import type { ChatbotMessage } from '../answers';

const endsAnswer = (text: string) => text === 'aiBotDone' || text.includes('messageId');

/** The entries of the conversation. Several parts that come together are drawn once. */
function useTranscript() {
  const [entries, setEntries] = useState<ChatbotMessage[]>([]);
  const [drawing] = useState(() => {
    let waiting: ChatbotMessage[] = [];
    let timer: ReturnType<typeof setTimeout> | undefined;
    return {
      add(entry: ChatbotMessage) {
        waiting.push(entry);
        clearTimeout(timer);
        timer = setTimeout(() => {
          const added = waiting;
          waiting = [];
          setEntries(held => [...held, ...added]);
        }, 1);
      },
      end: () => clearTimeout(timer),
    };
  });
  useEffect(() => drawing.end, [drawing]);
  return { entries, add: drawing.add };
}

/** How long after a failure the next connection is opened. */
const untilRetryMs = 5000;

/**
 * A conversation with the assistant, which ends with its screen. `onAsk` runs with each question, even one that waits for
 * a connection.
 */
export function useConversation(onAsk: () => void) {
  const userId = useAppSelector(activeUserId);
  const isOnline = useAppSelector(isConnected);
  const { entries, add } = useTranscript();
  const [text, setText] = useState('');
  const [isWaiting, setIsWaiting] = useState(false);
  const [attempt, setAttempt] = useState(0);
  const socket = useRef<TextSocket>(undefined);

  // A failure counts for this user and this network state, until a connection opens.
  const line = useMemo(() => ({ userId, isOnline }), [userId, isOnline]);
  const connection = useMemo(() => ({ line, attempt }), [line, attempt]);
  const [failure, setFailure] = useState<{ line: object }>();
  const hasFailed = failure?.line === line;

  const reconnect = () => {
    if (isOnline) setAttempt(attempt + 1);
  };
  const retry = useEffectEvent(reconnect);
  useEffect(() => {
    if (!hasFailed) return;
    const timer = setTimeout(() => retry(), untilRetryMs);
    return () => clearTimeout(timer);
  }, [hasFailed, failure]);

  function ask(question = text) {
    if (!question.trim()) return;
    onAsk();
    if (!socket.current?.isOpen()) {
      // Sent as soon as there is a connection: servers close idle ones.
      setText(question);
      if (socket.current?.isOver()) reconnect();
      return;
    }
    socket.current.send(question);
    add({ message: question, fromUser: true });
    setIsWaiting(true);
    setText('');
  }

  const greet = useEffectEvent(() => {
    socket.current?.send(JSON.stringify({ type: 'connect', user_id: userId }));
    setFailure(undefined);
    // Questions to the last connection aren't answered any more.
    setIsWaiting(false);
    ask();
  });

  const hear = useEffectEvent((part: string) => {
    if (!endsAnswer(part)) return add({ message: part, fromUser: false });
    setIsWaiting(false);
  });

  useEffect(() => {
    const { line } = connection;
    if (!line.isOnline || line.userId === undefined) return;
    const opened = openTextSocket(
      `${appConstants.assistantSocket}/ai/chatbot/${encodeURIComponent(line.userId)}`,
      { onOpen: () => greet(), onText: part => hear(part), onError: () => setFailure({ line }) },
    );
    socket.current = opened;
    return () => {
      opened.close();
      socket.current = undefined;
    };
  }, [connection]);

  return {
    entries,
    text,
    setText,
    ask,
    /** An answer is awaited. */
    isWaiting,
    /** Stops waiting. If the answer comes all the same, it shows. */
    cancel: () => setIsWaiting(false),
    isUnreachable: !isOnline || hasFailed,
    reconnect,
  };
}
