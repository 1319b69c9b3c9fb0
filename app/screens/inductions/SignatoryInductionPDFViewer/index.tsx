import { TransportManagerChoice } from '@/components/inputs/TransportManagerChoice';
import { HeaderWithTitleLayout } from '@/components/layout/HeaderWithTitleLayout';
import { EmptyListComponent } from '@/components/lists/EmptyListComponent';
import { LoadFailure } from '@/components/lists/LoadFailure';
import { PdfScreen } from '@/components/media/PdfScreen';
import { useAnswer } from '@/hooks/useAnswer';
import { useChoices } from '@/hooks/useChoices';
import { useOwnRoute } from '@/hooks/useOwnRoute';
import type { screens, ScreenProps } from '@/navigation';
import { showAlert } from '@/platform/dialogs';
import { inductionService } from '@/services/inductionService';
import { signatoryService } from '@/services/signatoryService';
import { useAppSelector } from '@/store/hooks';
import { activeCompany } from '@/store/selectors';

/** The document of a signed pack. If the company has no transport manager, one has to be named first. */
export function SignatoryInductionPDFViewer({
  route,
}: ScreenProps<typeof screens.signatoryInductionDocDetail>) {
  const { driver_id, document_id } = route.params;
  const detail = useAnswer(document_id, async () => {
    const { data } = await inductionService.getSignatoryInductionDetail(driver_id, document_id);
    return data && (data[0] ?? null);
  });

  if (detail.answer === undefined)
    return (
      <HeaderWithTitleLayout isLoader={detail.isLoading}>
        {detail.hasFailed && <LoadFailure onRefresh={detail.retry} />}
      </HeaderWithTitleLayout>
    );
  if (Number(detail.answer?.is_tm) === 1)
    return (
      <PdfScreen title={detail.answer?.title} uri={detail.answer?.pdf_url}>
        {!detail.answer?.pdf_url && <EmptyListComponent />}
      </PdfScreen>
    );
  return <NamingOfManager onNamed={detail.retry} />;
}

function NamingOfManager({ onNamed }: { onNamed: () => void }) {
  const companyId = useAppSelector(activeCompany)?.id;
  const { close } = useOwnRoute();
  const managers = useChoices(
    companyId,
    async () => (await signatoryService.getSignatoryDropdown(companyId)).data ?? null,
  );

  return (
    <HeaderWithTitleLayout title="Select TM" isLoader={managers.isLoading}>
      {managers.hasFailed ? (
        <LoadFailure onRefresh={managers.retry} />
      ) : (
        <TransportManagerChoice
          mustChoose
          managers={managers.options.map(({ id, full_name = '' }) => ({ id, name: full_name }))}
          onNamed={({ isHere }) => {
            if (!isHere) return;
            showAlert('Success', 'Successfully assigned transport manager');
            onNamed();
          }}
          onRefused={(why, { isHere }) => {
            if (!isHere) return;
            showAlert('Alert', why);
            close();
          }}
        />
      )}
    </HeaderWithTitleLayout>
  );
}
