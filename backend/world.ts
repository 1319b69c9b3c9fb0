import type { UploadedFile } from './core/bodies';
import type { Clock } from './core/clock';
import { seedAccounts, type Account } from './domains/accounts';
import { seedCompanies, type Company } from './domains/companies';
import { seedInvoices, type Invoice } from './domains/invoices';
import { seedNotifications, type Notification } from './domains/notifications';
import { seedVehicles, type Vehicle } from './domains/vehicles';

/** Everything that the back ends know. It lives in memory and starts afresh with the stand-in. */
export type World = {
  clock: Clock;
  companies: Company[];
  accounts: Account[];
  vehicles: Vehicle[];
  invoices: Invoice[];
  notifications: Notification[];
  /** Kinds of notification that an account wants, where it chose. */
  notificationChoices: Map<number, number[]>;
  /** Vehicles given to a driver, by the driver's id. */
  assignments: Map<number, number[]>;
  pushTokens: Map<string, string>;
  /** Tokens outlive a restart of the stand-in, so only those that were signed out are kept. */
  endedTokens: Set<string>;
  logins: number;
  /** Uploaded files by the path under which they are served. */
  files: Map<string, UploadedFile>;
};

export function createWorld(clock: Clock): World {
  const world: World = {
    clock,
    companies: seedCompanies(),
    accounts: seedAccounts(clock),
    vehicles: seedVehicles(),
    invoices: seedInvoices(clock),
    notifications: [],
    notificationChoices: new Map(),
    assignments: new Map(),
    pushTokens: new Map(),
    endedTokens: new Set(),
    logins: 0,
    files: new Map(),
  };
  seedNotifications(world);
  return world;
}
