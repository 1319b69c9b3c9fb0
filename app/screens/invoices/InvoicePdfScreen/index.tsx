import { PdfScreen } from '@/components/media/PdfScreen';
import { useAppSelector } from '@/store/hooks';
import { activeCompany } from '@/store/selectors';

/** `invoiceMonth` is a short name. */
export type InvoicePdfParams = { invoicePdf: string; invoiceNumber: string; invoiceMonth: string };

export function InvoicePdfScreen({ route }: { route: { params: InvoicePdfParams } }) {
  const { invoicePdf, invoiceMonth } = route.params;
  const company = useAppSelector(activeCompany);
  // An invoice changes with each payment.
  return (
    <PdfScreen title={`${company?.company_name ?? ''} (${invoiceMonth})`.trim()} uri={invoicePdf} isFresh />
  );
}
