import { differenceInCalendarDays, format, isValid, parse } from 'date-fns';

import type { DriverCard } from '@/records/telematics';

/** A card is due from this many days before it expires. */
const noticeDays = 30;
const isDue = (daysLeft: number) => daysLeft >= 0 && daysLeft <= noticeDays;

/** The forms in which the telematics API writes a company card's last day. */
const patterns = ['dd-MM-yyyy', 'yyyy-MM-dd', 'dd/MM/yyyy', 'yyyy/MM/dd'];

export type CompanyCardExpiryResult = {
  shouldShowModal: boolean;
  /** 0 for a day that is past or can't be read. */
  daysUntilExpiry: number;
  /** Empty unless there is something to warn of. */
  message: string;
};

/** Whether to warn of a company card by its last day. A card that has expired gives no warning. */
export function checkCompanyCardExpiry(validTill: string | null | undefined): CompanyCardExpiryResult {
  const today = new Date();
  const lastDay = patterns.map(pattern => parse(validTill ?? '', pattern, today)).find(isValid);
  const days = lastDay ? differenceInCalendarDays(lastDay, today) : -1;
  if (!lastDay || !isDue(days))
    return { shouldShowModal: false, daysUntilExpiry: Math.max(days, 0), message: '' };

  const when = ['today', 'in 1 day'][days] ?? `in ${days} days`;
  return {
    shouldShowModal: true,
    daysUntilExpiry: days,
    message: `Your company card will expire ${when}! Expiry date: ${format(lastDay, 'dd/MM/yyyy')}`,
  };
}

const daySeconds = 86400;

/** A day that has begun counts as a whole one: 0 means that the card expired within the last 24 hours. */
export const daysRemaining = ({ cardExpiryDate }: DriverCard) =>
  Math.ceil((cardExpiryDate - Math.floor(Date.now() / 1000)) / daySeconds);

export const dueCards = (cards: DriverCard[] | undefined) =>
  (cards ?? []).filter(card => isDue(daysRemaining(card)));
