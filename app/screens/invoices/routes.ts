import { recordScreen, type Routes } from '@/components/routes/lazyScreen';
import { screens } from '@/navigation';

import { InvoicePdfScreen } from './InvoicePdfScreen';
import { PendingInvoicesScreen } from './PendingInvoicesScreen';

export const invoicesRoutes: Routes = {
  [screens.pendingInvoicesScreen]: recordScreen(() => PendingInvoicesScreen),
  [screens.invoicePdfScreen]: recordScreen(
    () => InvoicePdfScreen,
    params => params.invoicePdf,
  ),
};
