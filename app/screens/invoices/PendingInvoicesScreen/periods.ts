import { getMonthName } from '@/utils/dates';
import type { CustomerInvoice } from '@/records/invoice';

/** An invoice from this day on is for the same month, an earlier one for the month before. */
const billingDay = 25;

/** "Dec-2024" for an invoice of 10 January 2025. */
export function billingPeriod({ date, month, year }: CustomerInvoice): string {
  const months = Number(year) * 12 + (month - 1) - (date < billingDay ? 1 : 0);
  return `${getMonthName((months % 12) + 1)}-${Math.floor(months / 12)}`;
}

/** 25 August 2025. For older invoices, only the status was stored, not the amount that was paid. */
const amountsKeptAfter = 20250825;

export const hasUnknownPayments = ({ payment_status, date, month, year }: CustomerInvoice) =>
  (payment_status === 'paid' || payment_status === 'partially_paid') &&
  Number(year) * 10000 + month * 100 + date <= amountsKeptAfter;
