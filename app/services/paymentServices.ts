import { urlConstants } from '@/constants/urlConstants';
import type { Id } from '@/records/common';
import type { CustomerInvoice } from '@/records/invoice';

import { call, type DataOf, type PageOf } from './api';

/** The month of the company's first invoice. */
export type OldestInvoice = { oldest_year?: Id; oldest_month?: Id };

export type CustomerInvoicePage = DataOf<PageOf<CustomerInvoice> | undefined> & OldestInvoice;

export const paymentServices = {
  /** `status` is written as users read it: "Partially Paid". */
  getInvoicesListing: (page = 1, status?: string, year?: number, month?: number) =>
    call<CustomerInvoicePage>({
      path: urlConstants.customerInvoices,
      page,
      filters: { payment_status: status?.replace(' ', '_'), year, month },
      accept: 'http',
    }),
};
