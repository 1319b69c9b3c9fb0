import type { CustomerInvoice } from '@/records/invoice';

import { billingPeriod, getMonthsForYear, hasUnknownPayments, yearsWithInvoices } from './periods';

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

test('years and months are offered from the oldest invoice to today', () => {
  const oldest = { oldest_year: '2024', oldest_month: '11' };
  const today = new Date(2025, 2, 5);
  expect(yearsWithInvoices(oldest, today)).toEqual([2024, 2025]);
  expect(getMonthsForYear(2024, oldest, today)).toEqual([11, 12]);
  expect(getMonthsForYear(2025, oldest, today)).toEqual([1, 2, 3]);
  expect(yearsWithInvoices({}, today)).toEqual([]);
  expect(yearsWithInvoices({ oldest_year: 2026 }, today)).toEqual([]);
});
