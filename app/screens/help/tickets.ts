import { format } from 'date-fns';

import { TicketStatus, type SupportTicket } from '@/records/helpCentre';
import { colors } from '@/theme';
import { readUtcDate } from '@/utils/dates';

const statuses = {
  [TicketStatus.Pending]: { label: 'Pending', color: colors.primary },
  [TicketStatus.OnGoing]: { label: 'On Going', color: colors.errorOrange },
  [TicketStatus.Resolved]: { label: 'Resolved', color: colors.lightGreen },
  [TicketStatus.Cancelled]: { label: 'Cancelled', color: colors.errorRed },
};

export const getTicketStatus = (code: number): string =>
  (statuses[code as TicketStatus] ?? statuses[TicketStatus.OnGoing]).label;

export const getTicketStatusColor = (code: number): string =>
  (statuses[code as TicketStatus] ?? statuses[TicketStatus.Pending]).color;

/** Nobody can write about a closed ticket any more. */
export const isClosed = ({ status }: Pick<SupportTicket, 'status'>) =>
  status === TicketStatus.Resolved || status === TicketStatus.Cancelled;

/** A time in the device's time zone, by a pattern of date-fns. Empty for anything but a time. */
export function timeText(iso: string | undefined, pattern: string): string {
  const date = readUtcDate(iso);
  return date && !Number.isNaN(date.getTime()) ? format(date, pattern) : '';
}

const day = 24 * 60 * 60;

/** The time from the ticket's creation to its last change, in these units, the longest first. */
function spanIn(ticket: Pick<SupportTicket, 'created_at' | 'updated_at'>, units: number[]): number[] {
  const [from, to] = [ticket.created_at, ticket.updated_at].map(text => readUtcDate(text)?.getTime());
  let left = Math.max(0, Math.floor(((to ?? NaN) - (from ?? NaN)) / 1000)) || 0;
  return units.map(unit => {
    const whole = Math.floor(left / unit);
    left -= whole * unit;
    return whole;
  });
}

type Times = Pick<SupportTicket, 'created_at' | 'updated_at'>;

/** "2 days, 4 hours, 14 minutes, 3 seconds", for the list. */
export const ageText = (ticket: Times): string =>
  spanIn(ticket, [day, 60 * 60, 60, 1])
    .flatMap((count, i) => (count ? `${count} ${['days', 'hours', 'minutes', 'seconds'][i]}` : []))
    .join(', ');

/** "2days, 254 minutes, 3 seconds", for the ticket's own screen. */
export function resolutionText(ticket: Times): string {
  const [years, days, minutes, seconds] = spanIn(ticket, [365 * day, day, 60, 1]);
  return [
    years && `${years} years, `,
    days && `${days}days, `,
    minutes && `${minutes} minutes`,
    seconds && `, ${seconds} seconds`,
  ]
    .filter(Boolean)
    .join('');
}
