import type { CustomerInvoice } from '@/records/invoice';

import { billingPeriod, hasUnknownPayments } from './periods';

const invoice = (date: number, month: number, year: number | string, payment_status = 'paid') =>
  ({ date, month, year, payment_status }) as CustomerInvoice;

test.each([
  [24, 8, '2025', 'Jul-2025'],
  [25, 8, 2025, 'Aug-2025'],
  [10, 1, 2025, 'Dec-2024'],
  [31, 12, 2025, 'Dec-2025'],
])('an invoice of %d/%d/%s is for %s', (date, month, year, period) => {
  expect(billingPeriod(invoice(date, month, year))).toBe(period);
});

test('payments of paid invoices up to 25 August 2025 are not on record', () => {
  expect(hasUnknownPayments(invoice(25, 8, '2025'))).toBe(true);
  expect(hasUnknownPayments(invoice(31, 12, 2024, 'partially_paid'))).toBe(true);
  expect(hasUnknownPayments(invoice(26, 8, 2025))).toBe(false);
  expect(hasUnknownPayments(invoice(1, 8, 2025, 'unpaid'))).toBe(false);
});
