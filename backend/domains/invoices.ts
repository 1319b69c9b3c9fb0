import { UserRole } from '@/constants/userRoles';

import { paged } from '../core/answers';
import { write, type Clock } from '../core/clock';
import { here } from '../core/files';
import type { Routes } from '../core/routes';
import type { World } from '../world';
import type { Account } from './accounts';

export type Invoice = {
  id: number;
  invoice_number: string;
  payment_status: 'paid' | 'partially_paid' | 'unpaid' | 'overdue' | 'pending';
  date: number;
  month: number;
  year: number;
  price: string;
  total_paid: string;
  remaining_balance: string;
  invoice_pdf_url: string;
};

/** The status of the latest invoices, newest first. All older ones are paid. */
const latest: Invoice['payment_status'][] = ['pending', 'unpaid', 'partially_paid', 'paid', 'overdue'];
const monthsKept = 26;

/** An invoice for each month, always on the 5th. */
export function seedInvoices(clock: Clock): Invoice[] {
  const [year, month, day] = write(clock.now(), 'day').split('-').map(Number);
  const newest = year * 12 + (month - 1) - (day < 5 ? 1 : 0);
  return Array.from({ length: monthsKept }, (_, age) => {
    const months = newest - age;
    const payment_status = latest[age] ?? 'paid';
    const price = 418 + ((monthsKept - age) % 9) * 12.5;
    const paid = payment_status === 'paid' ? price : payment_status === 'partially_paid' ? 200 : 0;
    const id = 1000 + monthsKept - age;
    return {
      id,
      invoice_number: `DRV-${id}`,
      payment_status,
      date: 5,
      month: (months % 12) + 1,
      year: Math.floor(months / 12),
      price: price.toFixed(2),
      total_paid: paid.toFixed(2),
      remaining_balance: (price - paid).toFixed(2),
      invoice_pdf_url: `${here}/documents/invoices/${id}.pdf`,
    };
  });
}

/** The notice about open invoices, which here only the company's own account gets. */
export function billingNotice({ invoices }: World, { role }: Account) {
  const overdue = invoices.find(({ payment_status }) => payment_status === 'overdue');
  return role === UserRole.Client && overdue
    ? { invoice_status: 'Overdue', invoice_message: `Invoice ${overdue.invoice_number} is overdue` }
    : { invoice_status: '', invoice_message: '' };
}

export const invoiceRoutes: Routes = {
  'GET /customer-invoice': ({ world: { invoices }, query }) => {
    const wanted = invoices.filter(
      ({ payment_status, year, month }) =>
        (!query.payment_status || payment_status === query.payment_status.toLowerCase()) &&
        (!query.year || String(year) === query.year) &&
        (!query.month || String(month) === query.month),
    );
    const oldest = invoices[invoices.length - 1];
    return {
      status: 200,
      data: paged(wanted, query.page, invoice => invoice, 10),
      oldest_year: oldest.year,
      oldest_month: oldest.month,
    };
  },
};
