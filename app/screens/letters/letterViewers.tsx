import { PdfScreen } from '@/components/media/PdfScreen';
import { EmptyListComponent } from '@/components/lists/EmptyListComponent';
import { LoadFailure } from '@/components/lists/LoadFailure';
import { useAnswer } from '@/hooks/useAnswer';
import { useOnNews } from '@/hooks/useOnNews';
import type { Id } from '@/records/common';
import type { InfringementRecord } from '@/records/infringements';
import { infringementsService } from '@/services/infringementsService';

type Props = { route: { params?: { id?: Id } } };

/** Makes a screen that shows one letter of a case, for which it only needs the case's id. */
const viewerOf = (addressIn: (record: InfringementRecord) => string | null | undefined) =>
  function LetterViewer({ route }: Props) {
    const id = route.params?.id;
    const {
      answer: record,
      isLoading,
      hasFailed,
      retry,
    } = useAnswer(id, () => infringementsService.getInfringementById(id!));
    useOnNews(retry);
    const uri = record && addressIn(record);
    return (
      <PdfScreen title={record?.driver_name} uri={uri} cross="left" isLoader={isLoading}>
        {hasFailed && <LoadFailure onRefresh={retry} />}
        {!isLoading && !hasFailed && !uri && <EmptyListComponent />}
      </PdfScreen>
    );
  };

export const InfringementPdfViewer = viewerOf(({ document_url }) => document_url);
export const InfringementNotificationPdfViewer = viewerOf(
  ({ notification_letter: letter }) => letter?.document_url,
);
export const InfringementDecisionPdfViewer = viewerOf(({ decision_letter: letter }) => letter?.document_url);
