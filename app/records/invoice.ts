import type { Id } from './common';

/** Amounts are pounds, as numbers or texts. `date`, `month` and `year` tell when it was generated. */
export type CustomerInvoice = {
  id: number;
  invoice_number: string;
  payment_status?: string | null;
  date: number;
  month: number;
  year: Id;
  price?: Id;
  total_paid?: Id;
  remaining_balance?: Id;
  /** Absent until the document is made. */
  invoice_pdf_url?: string | null;
};
