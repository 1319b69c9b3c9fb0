import { useCallback, useRef } from 'react';
import type { FlatList } from 'react-native';

import { sameId, type Id } from '@/records/common';

import { useOnNews } from './useOnNews';
import { usePagedList, type Page } from './usePagedList';
import { useStableCallback } from './useStableCallback';

type Options<Message, Extra> = {
  /** Gives one page, newest message first. */
  load: (page: number) => Promise<Page<Message, Extra> | undefined>;
  /** Tells messages apart; by default their `id` does. */
  idOf?: (message: Message) => Id | undefined;
};

/** The messages of a chat, newest first, for `ChatThread`. */
export function useChatThread<Message, Extra = undefined>(options: Options<Message, Extra>) {
  const messages = usePagedList<Message, Extra>(options);
  useOnNews(messages.refresh);

  /** Adds a message that was just sent, or came in by itself. The same message may come both ways. */
  const addMessage = useStableCallback((message: Message) => {
    const id = messages.idOf(message);
    messages.changeRows(rows =>
      rows.some(held => sameId(messages.idOf(held), id)) ? rows : [message, ...rows],
    );
    messages.askAgain();
  });
  const thread = useRef<FlatList<Message>>(null);
  const showNewest = useCallback(() => thread.current?.scrollToOffset({ offset: 0 }), []);

  const loadNewest = async () => (await options.load(1))?.rows ?? [];

  return {
    messages,
    addMessage,
    /** The newest messages as the back end has them, without showing them. */
    loadNewest,
    /** The `ref` of the `ChatThread`. */
    thread,
    /** Scrolls down to what the user has just sent: they may be reading further up. */
    showNewest,
  };
}

export type ChatMessages<Message, Extra = undefined> = ReturnType<typeof useChatThread<Message, Extra>>;
