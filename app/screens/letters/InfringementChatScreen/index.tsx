import { ReportChat } from '@/components/chat/ReportChat';
import { LoadFailure } from '@/components/lists/LoadFailure';
import { useAnswer } from '@/hooks/useAnswer';
import { useChatThread } from '@/hooks/useChatThread';
import { useOnReturn } from '@/hooks/useOnReturn';
import { asPage } from '@/hooks/usePagedList';
import { photoParts } from '@/components/media/usePhotos';
import type { screens, ScreenProps } from '@/navigation';
import { InfringementTmStatus } from '@/records/infringements';
import { infringementsService } from '@/services/infringementsService';

/** The chat between driver and transport manager about an open case. */
export function InfringementChatScreen({ route }: ScreenProps<typeof screens.infringementChat>) {
  const id = route.params?.id ?? '';
  const {
    answer: record,
    hasFailed,
    retry,
  } = useAnswer(id, () => infringementsService.getInfringementById(id));
  const chat = useChatThread({
    load: async page => asPage((await infringementsService.getInfingementChat(id, page)).data.comments),
  });
  useOnReturn(chat.messages.renew);

  return (
    <ReportChat
      title={record?.driver_name}
      about={`infringement ${id}`}
      mayWrite={record?.tm_status === InfringementTmStatus.Open}
      emptyText="Please enter your message"
      chat={chat}
      save={async ({ text, photos }) => {
        await infringementsService.sendInfringementChatMessage([
          ['tacho_report_download_id', String(id)],
          ['comments', text],
          ...photoParts(photos, 'comment_images', 'chatmessage'),
        ]);
      }}
    >
      {hasFailed && <LoadFailure isLine onRefresh={retry} />}
    </ReportChat>
  );
}
