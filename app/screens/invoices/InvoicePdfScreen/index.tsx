import { EmptyListComponent } from '@/components/lists/EmptyListComponent';
import { PdfScreen } from '@/components/media/PdfScreen';
import type { ScreenProps, screens } from '@/navigation';
import { useAppSelector } from '@/store/hooks';
import { activeCompany } from '@/store/selectors';

export function InvoicePdfScreen({ route }: ScreenProps<typeof screens.invoicePdfScreen>) {
  const { invoicePdf, invoiceMonth } = route.params;
  const company = useAppSelector(activeCompany);
  // Always loaded again, since an invoice changes with each payment.
  return (
    <PdfScreen title={`${company?.company_name ?? ''} (${invoiceMonth})`.trim()} uri={invoicePdf} isFresh>
      {!invoicePdf && <EmptyListComponent />}
    </PdfScreen>
  );
}
