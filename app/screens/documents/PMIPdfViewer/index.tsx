import { useState } from 'react';

import { EmptyListComponent } from '@/components/lists/EmptyListComponent';
import { LoadFailure } from '@/components/lists/LoadFailure';
import { PagingBar } from '@/components/media/PagingBar';
import { PdfScreen } from '@/components/media/PdfScreen';
import { useAnswer } from '@/hooks/useAnswer';
import type { ScreenProps, screens } from '@/navigation';
import { gorvelService } from '@/services/gorvelService';

/** Shows the inspection sheets of a notification. */
export function PMIPdfViewer({ route: { params } }: ScreenProps<typeof screens.pmiPDFsViewer>) {
  const { id, title } = params;
  const { answer, isLoading, hasFailed, retry } = useAnswer(
    id,
    async () => (await gorvelService.getPMIPDFDocument(id!)).data ?? [],
  );
  const sheets = answer ?? [];
  const [index, setIndex] = useState(0);

  return (
    <PdfScreen title={title} uri={sheets[index]} isLoader={isLoading}>
      {hasFailed && <LoadFailure onRefresh={retry} />}
      {answer?.length === 0 && <EmptyListComponent title="No File Exists" />}
      <PagingBar index={index} count={sheets.length} onTurn={setIndex} />
    </PdfScreen>
  );
}
