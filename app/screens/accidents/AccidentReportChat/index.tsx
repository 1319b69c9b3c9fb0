import { ReportChat } from '@/components/chat/ReportChat';
import type { ChatDraft } from '@/components/chat/ChatInputBar';
import { TextBadge } from '@/components/text/TextBadge';
import { useChatThread } from '@/hooks/useChatThread';
import { useOnReturn } from '@/hooks/useOnReturn';
import { asPage } from '@/hooks/usePagedList';
import { photoParts } from '@/components/media/usePhotos';
import { useThreadSocket } from '@/hooks/useThreadSocket';
import type { screens, ScreenProps } from '@/navigation';
import type { AccidentReportStatus } from '@/records/accidentReports';
import { sameId, type Id } from '@/records/common';
import type { ReportComment } from '@/records/reportComment';
import { useAppSelector } from '@/store/hooks';
import { activeUserId } from '@/store/selectors';

import { accidentKinds, type AccidentKind } from '../accidentKinds';

type Report = { status?: AccidentReportStatus; driver?: string };

/** The chat about a report, for everybody who can open that. It ends when the report is approved. */
function AccidentChat({ id, kind }: { id: Id; kind: AccidentKind }) {
  const userId = useAppSelector(activeUserId);
  const chat = useChatThread<ReportComment, Report>({
    load: async page => {
      const { comments, status, driver } = (await kind.getChat(id, page)).data ?? {};
      return asPage(comments, { status, driver });
    },
  });
  useOnReturn(chat.messages.renew);
  const report = chat.messages.extra;
  const mayWrite = report?.status !== 'approve';
  const announce = useThreadSocket<{ data?: ReportComment } | undefined>({
    id,
    sends: 'sendChatToServer',
    hears: 'sendChatToClient',
    isOpen: mayWrite,
    onReconnect: chat.messages.renew,
    onMessage(payload) {
      const message = payload?.data;
      if (message && !sameId(message.user_id, userId)) chat.addMessage(message);
    },
  });

  const send = async ({ text, photos }: ChatDraft) => {
    const { data } = await kind.saveChatMessage([
      [kind.idPart, String(id)],
      ['comments', text],
      ...photoParts(photos, 'comment_images', 'chatmessage'),
    ]);
    return data?.data;
  };

  return (
    <ReportChat
      title={report?.driver}
      about={`${kind.screenType} accident ${id}`}
      chat={chat}
      save={send}
      announce={announce}
      mayWrite={mayWrite}
      mayPhotosGoAlone
      emptyText="Please enter a message"
    >
      <TextBadge>Report has been approved</TextBadge>
    </ReportChat>
  );
}

type Props = ScreenProps<typeof screens.accidentReportsChat>;

export const AccidentReportChat = ({ route }: Props) => (
  <AccidentChat id={route.params?.id ?? ''} kind={accidentKinds.personal} />
);
export const RoadReportChatScreen = ({ route }: Props) => (
  <AccidentChat id={route.params?.id ?? ''} kind={accidentKinds.road} />
);
