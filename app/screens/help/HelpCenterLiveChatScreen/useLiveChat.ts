import { useEffect, useMemo, useRef, useState, useSyncExternalStore } from 'react';

import { useChatThread } from '@/hooks/useChatThread';
import { asPage, usePagedList, type Page } from '@/hooks/usePagedList';
import { useStableCallback } from '@/hooks/useStableCallback';
import { useThreadSocket } from '@/hooks/useThreadSocket';
import { startBackgroundTimer } from '@/platform/backgroundTimer';
import type { AccountUser } from '@/records/account';
import { sameId, type Id } from '@/records/common';
import { ChatAPIResponseState, readByOthers, type LiveChatMessage } from '@/records/helpCentre';
import { helpCenterService } from '@/services/helpCenterService';
import { quietly } from '@/utils/quietly';

import { outbox, type Outgoing } from './outbox';
import { announcements, savedRow } from './outgoing';

const pollEveryMs = 10_000;

const getPage = async (page: number, day?: string) =>
  (await helpCenterService.getLiveChatMessages(page, day)).data;

/** One page of a single day. Such pages are counted from the end, so that the day is read from its first message on. */
async function getPageOfDay(
  day: string,
  page: number,
  lastPages: Map<string, number>,
): Promise<Page<LiveChatMessage>> {
  const latest = page === 1 ? await getPage(1, day) : undefined;
  if (latest) lastPages.set(day, latest.last_page || 1);
  const lastPage = lastPages.get(day) ?? 1;
  const { data: rows } = latest && lastPage === 1 ? latest : await getPage(lastPage - page + 1, day);
  return { rows, page, lastPage };
}

const asRead = (rows: LiveChatMessage[], ids: Set<Id>) =>
  rows.map(row => (row.status === readByOthers || !ids.has(row.id) ? row : { ...row, status: readByOthers }));

/** Adds unsent messages to the loaded ones: new ones in front, edits at their place. */
export function withUnsent(rows: LiveChatMessage[], unsent: Outgoing[], hasNew: boolean): LiveChatMessage[] {
  if (!unsent.length) return rows;
  const added = unsent.filter(({ kind }) => hasNew && kind !== 'Edit');
  const edits = new Map(
    unsent.flatMap(sent => (sent.kind === 'Edit' ? [[String(sent.message.id), sent]] : [])),
  );
  return [
    ...added.map(({ message }) => message),
    ...rows.map(row => {
      const edit = edits.get(String(row.id));
      if (!edit) return row;
      // During the first try, the old text stays.
      const isFirstTry = edit.tries === 1 && edit.message.apiSuccess === ChatAPIResponseState.Pending;
      return isFirstTry ? { ...row, apiSuccess: ChatAPIResponseState.Pending } : edit.message;
    }),
  ];
}

/** The messages of the live chat, and how to send more. */
export function useLiveChat({ id: userId }: AccountUser) {
  /** Set to a day such as "2025-03-07" while only its messages are shown. */
  const [day, setDay] = useState<string>();
  const {
    messages: history,
    addMessage,
    thread,
    showNewest,
  } = useChatThread<LiveChatMessage>({
    load: async page => asPage(await getPage(page)),
  });
  const lastPages = useRef(new Map<string, number>());
  const dayList = usePagedList<LiveChatMessage>({
    load: day ? page => getPageOfDay(day, page, lastPages.current) : null,
    key: day,
  });
  const lists = [history, dayList];
  const shown = day ? dayList : history;

  const waiting = useSyncExternalStore(outbox.subscribe, outbox.get);
  const rows = useMemo(
    () =>
      withUnsent(
        shown.rows,
        waiting.filter(sent => sameId(sent.userId, userId)),
        !day,
      ),
    [shown.rows, waiting, userId, day],
  );

  const takeOver = useStableCallback((sent: Outgoing, saved: LiveChatMessage) => {
    if (!sameId(sent.userId, userId)) return;
    const row = savedRow(sent, saved);
    if (sent.kind !== 'Edit') return addMessage(row);
    for (const list of lists) {
      list.changeRows(held => held.map(other => (sameId(other.id, sent.message.id) ? row : other)));
      list.askAgain();
    }
  });
  useEffect(() => outbox.onSaved(takeOver), [takeOver]);

  const askWhetherRead = useStableCallback(async () => {
    // Only messages from before the request: later ones may not have been read.
    const ids = new Set(lists.flatMap(({ rows }) => rows.map(({ id }) => id)));
    const answer = await quietly(
      helpCenterService.getLiveChatPrevMessageStatus(userId),
      'It is not known whether the messages were read.',
    );
    if (answer?.status === readByOthers) for (const list of lists) list.changeRows(held => asRead(held, ids));
  });
  useEffect(() => startBackgroundTimer(askWhetherRead, pollEveryMs), [askWhetherRead]);

  function loadNews() {
    history.renew();
    if (day) dayList.renew();
  }
  const announce = useThreadSocket<LiveChatMessage & { id: Id }>({
    id: userId,
    hears: 'sendTicketingChatToClient',
    onReconnect: loadNews,
    onMessage(message, socket) {
      if (!sameId(message.sender_id, userId)) {
        addMessage(message);
        loadNews();
      }
      void socket.emitWithRetry('messageDelivered', { messageID: message.id, toUserID: userId }, 1);
    },
  });

  /** Sends a message, maybe again. It shows at once; the others hear of it when it is saved. */
  function send(sent: Outgoing) {
    if (sent.kind !== 'Edit' && !sent.tries) showNewest();
    const newestBefore = history.rows.at(0)?.id ?? (history.hasLoaded ? 0 : undefined);
    const outgoing = sent.tries ? sent : { ...sent, newestBefore };
    void announce(outbox.send(outgoing), (socket, saved) =>
      saved
        ? Promise.all(
            announcements(sent, saved).map(([event, payload]) => socket.emitWithRetry(event, payload, 1)),
          )
        : undefined,
    );
  }

  /** Sends a failed message again. */
  function resend(message: LiveChatMessage) {
    const failed = waiting.find(held => sameId(held.userId, userId) && sameId(held.message.id, message.id));
    if (failed) send(failed);
  }

  return { list: { ...shown, rows }, thread, day, setDay, send, resend };
}
