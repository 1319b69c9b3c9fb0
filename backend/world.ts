import type { UploadedFile } from './core/bodies';
import type { Clock } from './core/clock';
import { seedAccidents, type Accident } from './domains/accidents';
import { seedAccounts, type Account } from './domains/accounts';
import { demoCompanyId, seedCompanies, type Company } from './domains/companies';
import type { Shift } from './domains/drivers';
import { seedForms, type FullForm } from './domains/forms';
import { seedTickets, type Ticket } from './domains/helpCentre';
import { seedInfringements, type InfringementCase } from './domains/infringements';
import { seedInductions, type InductionSignature } from './domains/inductions';
import { seedInvoices, type Invoice } from './domains/invoices';
import type { LicenceRenewal, Paper } from './domains/papers';
import { seedPapers } from './domains/paperSeed';
import { seedNotifications, type Notification } from './domains/notifications';
import type { LookUp } from './domains/registrations';
import type { Report } from './domains/reports';
import { seedReports } from './domains/reportSeed';
import { seedTachoSchedules, type TachoSchedule } from './domains/tachoSchedules';
import type { SocialWorld } from './domains/social';
import { seedSocial } from './domains/socialSeed';
import { seedToolboxTalks, type TalkAssignment } from './domains/toolboxTalks';
import { seedTrackers, type Tracker } from './domains/trackers';
import { seedSupportChat, type SupportMessage } from './domains/supportChat';
import { seedTrailers, type Trailer } from './domains/trailers';
import { seedVehicles, type Vehicle } from './domains/vehicles';
import type { TorqueReport } from './domains/torque';
import type { TyreReport } from './domains/tyres';
import { seedWheels } from './domains/wheelSeed';

/** Everything that the back ends know. Kept in memory, and made anew at each start of the stand-in. */
export type World = {
  clock: Clock;
  companies: Company[];
  accounts: Account[];
  vehicles: Vehicle[];
  trailers: Trailer[];
  trackers: Tracker[];
  forms: FullForm[];
  /** Checks and instant reports, newest first. So are the wheel readings below. */
  reports: Report[];
  tyreReports: TyreReport[];
  torqueReports: TorqueReport[];
  /** Newest first, like the licences below. */
  papers: Paper[];
  licenceRenewals: LicenceRenewal[];
  infringements: InfringementCase[];
  /** Newest first, like the toolbox talks below. */
  inductionSignatures: InductionSignature[];
  toolboxTalks: TalkAssignment[];
  /** Accidents in the workshop and on the road, newest first. */
  accidents: Accident[];
  /** Newest first. */
  tachoSchedules: TachoSchedule[];
  tickets: Ticket[];
  /** Newest first. */
  supportMessages: SupportMessage[];
  shifts: Shift[];
  invoices: Invoice[];
  notifications: Notification[];
  /** By account: the kinds of notification that it wants. Accounts that haven't chosen are missing. */
  notificationChoices: Map<number, number[]>;
  /** The drivers' network, which has accounts of its own. */
  social: SocialWorld;
  /** Vehicles given to a driver, by the driver's id. */
  assignments: Map<number, number[]>;
  /** Checks of MOT and tax, newest first. */
  lookUps: LookUp[];
  pushTokens: Map<string, string>;
  /** Tokens that were signed out. All others are valid, even after a restart of the stand-in. */
  endedTokens: Set<string>;
  logins: number;
  /** Uploaded files by the path under which they are served. */
  files: Map<string, UploadedFile>;
};

export function createWorld(clock: Clock): World {
  const vehicles = seedVehicles();
  const world: World = {
    clock,
    companies: seedCompanies(),
    accounts: seedAccounts(clock),
    vehicles,
    trailers: seedTrailers(),
    trackers: seedTrackers(vehicles),
    forms: seedForms(vehicles),
    reports: [],
    tyreReports: [],
    torqueReports: [],
    papers: [],
    licenceRenewals: [],
    infringements: [],
    inductionSignatures: [],
    toolboxTalks: [],
    accidents: [],
    tachoSchedules: seedTachoSchedules(clock, vehicles, demoCompanyId),
    tickets: [],
    supportMessages: [],
    shifts: [],
    invoices: seedInvoices(clock),
    notifications: [],
    notificationChoices: new Map(),
    social: seedSocial(clock),
    assignments: new Map(),
    lookUps: [],
    pushTokens: new Map(),
    endedTokens: new Set(),
    logins: 0,
    files: new Map(),
  };
  seedReports(world);
  seedWheels(world);
  seedPapers(world);
  seedInfringements(world);
  seedTickets(world);
  seedSupportChat(world);
  seedInductions(world);
  seedToolboxTalks(world);
  seedAccidents(world);
  seedNotifications(world);
  return world;
}
