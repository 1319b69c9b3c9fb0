import type { Id } from '@/records/common';

import { usePagedList, type Page } from './usePagedList';
import { useStableCallback } from './useStableCallback';

type Options<Message> = {
  /** Gives one page, newest message first. */
  load: (page: number) => Promise<Page<Message> | undefined>;
  /** Tells messages apart; by their `id` unless given. */
  idOf?: (message: Message) => Id | undefined;
};

/** The messages of a chat, newest first, for `ChatThread`. */
export function useChatThread<Message>(options: Options<Message>) {
  const messages = usePagedList<Message>(options);

  /** Puts in front what was just sent, or came in by itself. */
  const addMessage = useStableCallback((message: Message) => {
    messages.changeRows(rows => [message, ...rows]);
    // A first page that was asked for before may lack it.
    if (messages.isLoading || messages.isRefreshing) messages.refresh();
  });
  return { messages, addMessage };
}
