import type { ClientCompany } from '@/records/account';
import type { DriverCard } from '@/records/telematics';
import { quietly } from '@/utils/quietly';

import { signatoryService } from '../signatoryService';
import { vehicleService } from '../vehicleService';
import { checkCompanyCardExpiry, dueCards } from './rules';

export { checkCompanyCardExpiry, daysRemaining, dueCards, type CompanyCardExpiryResult } from './rules';
export { markTachoModalAsShown, wasTachoModalShownToday } from './shownToday';

/** A driver's own card, if it expires soon. */
export const dueCardsOfDriver = async (card_number: string): Promise<DriverCard[]> =>
  dueCards(await vehicleService.getPellundTachoCardExpiry({ card_number }));

/** The cards that expire soon among those of a company's drivers: the telematics API also knows of others. */
export async function dueCardsOfCompany({ id, company_name }: ClientCompany): Promise<DriverCard[]> {
  const drivers = (await signatoryService.getDriverssDropdown(id)).data ?? [];
  if (drivers.length === 0) return [];
  const cards = await vehicleService.getPellundTachoCardExpiry({ company_name });
  const numbers = new Set(drivers.map(driver => driver.driver_card_number));
  return dueCards(cards).filter(card => numbers.has(card.cardNumber));
}

/** The warning about a company's own card that expires soon. Empty if it doesn't, or nothing is known of it. */
export async function companyCardMessage(companyName: string): Promise<string> {
  const cards = await quietly(
    vehicleService.getPellundCompanyExpiry(companyName),
    'The expiry of a company card could not be looked up.',
  );
  return checkCompanyCardExpiry(cards?.[0]?.valid_till).message;
}
