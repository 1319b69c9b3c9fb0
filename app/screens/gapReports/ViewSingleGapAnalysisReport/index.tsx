import { EmptyListComponent } from '@/components/lists/EmptyListComponent';
import { LoadFailure } from '@/components/lists/LoadFailure';
import { PdfScreen } from '@/components/media/PdfScreen';
import { useAnswer } from '@/hooks/useAnswer';
import type { ScreenProps, screens } from '@/navigation';
import { downloadFileAnyFile } from '@/platform/downloads';
import { sayIfDownloadFails } from '@/platform/sayIfDownloadFails';
import { reportServices } from '@/services/reportServices';

import { HeaderButton } from '../HeaderButton';

/** One gap analysis. */
export function ViewSingleGapAnalysisReport({ route }: ScreenProps<typeof screens.singleGapAnalysisReport>) {
  const { id, title } = route.params;
  const { answer, isLoading, hasFailed, retry } = useAnswer(id, () =>
    reportServices.getSingleGapAnalysisReportFromBackend(id),
  );
  const address = answer?.file_url;

  return (
    <PdfScreen
      title={`Company Gap Analysis (${title})`}
      fontSize="small"
      uri={address}
      isLoader={isLoading}
      rightComponent={
        <HeaderButton
          name="Download"
          icon="download"
          isDisabled={!address}
          onPress={() => void sayIfDownloadFails(downloadFileAnyFile(address!, `Gap Analysis ${title}.pdf`))}
        />
      }
    >
      {hasFailed && <LoadFailure onRefresh={retry} />}
      {answer !== undefined && !address && <EmptyListComponent title="No Document Found" />}
    </PdfScreen>
  );
}
