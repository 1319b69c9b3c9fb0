import { useCallback, type PropsWithChildren } from 'react';

import { useChatThread } from '@/hooks/useChatThread';
import type { Page } from '@/hooks/usePagedList';
import { sameId } from '@/records/common';
import type { ReportComment } from '@/records/reportComment';
import { useAppSelector } from '@/store/hooks';
import { activeUserId } from '@/store/selectors';

import { ChatInputBar, type ChatDraft } from './ChatInputBar';
import { ChatThread } from './ChatThread';
import { InfringementMessageItem } from './InfringementMessageItem';

type Props = PropsWithChildren<{
  title?: string;
  /** Gives one page, newest message first. */
  load: (page: number) => Promise<Page<ReportComment> | undefined>;
  save: (draft: ChatDraft) => Promise<unknown>;
  mayWrite: boolean;
  mayPhotosGoAlone?: boolean;
  /** What the user reads who sends nothing. */
  emptyText: string;
}>;

/** The chat that hangs off an infringement or an accident report. Its children stand there where nobody may write. */
export function ReportChat({ title, load, save, mayWrite, children, ...input }: Props) {
  const userId = useAppSelector(activeUserId)!;
  const { messages, addMessage } = useChatThread<ReportComment>({ load });

  async function send(draft: ChatDraft) {
    await save(draft);
    const now = new Date();
    addMessage({
      id: now.getTime(),
      comment: draft.text,
      created_at: now.toISOString(),
      user: { id: userId },
      images: draft.photos.map(({ uri }) => ({ image_url: uri })),
    });
  }
  const renderMessage = useCallback(
    (message: ReportComment) => (
      <InfringementMessageItem item={message} isMeRightSide={sameId(message.user.id, userId)} />
    ),
    [userId],
  );

  return (
    <ChatThread title={title} messages={messages} renderMessage={renderMessage}>
      {mayWrite ? <ChatInputBar {...input} send={send} /> : children}
    </ChatThread>
  );
}
