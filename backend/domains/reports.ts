import { UserRole } from '@/constants/userRoles';
import type { YesNo } from '@/records/checks';

import { write } from '../core/clock';
import type { World } from '../world';
import { fullName, type Account } from './accounts';
import type { Vehicle } from './vehicles';

/** An answer of a check, or a defect of an instant report. */
export type ReportLine = {
  id: number;
  question: string;
  detail: string;
  action: YesNo;
  note: string;
  picture: string | null;
  isClosed: boolean;
  comment: string;
  closingPicture: string | null;
  closedBy?: number;
};

export type Report = {
  id: number;
  /** A check has an answer to every question, an instant report only defects. */
  family: 'check' | 'instant';
  vehicleId: number;
  /** Id of the account that has sent it. */
  driverId: number;
  formName: string;
  trailer: string;
  trailerPicture: string | null;
  odometer: number;
  fuel: string;
  adBlue: string;
  /** How long the check took: "00:08:40". */
  timer: string;
  created: Date;
  updated: Date;
  lines: ReportLine[];
  /** The transport manager who has approved it. */
  approvedBy?: number;
};

export const isDefect = ({ action }: ReportLine) => action === 'no';

export const hasDefects = ({ lines }: Report) => lines.some(isDefect);

/** The reports that an account can see: drivers their own, all others those of their company. */
export function visibleReports(world: World, account: Account, family: Report['family']): Report[] {
  const isOwn = ({ driverId }: Report) =>
    account.role === UserRole.Driver
      ? driverId === account.id
      : !account.company_id ||
        world.accounts.find(({ id }) => id === driverId)?.company_id === account.company_id;
  return world.reports.filter(report => report.family === family && isOwn(report));
}

export const vehicleOf = ({ vehicles }: World, { vehicleId }: Report) =>
  vehicles.find(({ id }) => id === vehicleId)!;

export const driverOf = ({ accounts }: World, { driverId }: Report) =>
  accounts.find(({ id }) => id === driverId)!;

/** The name of a report, in lists and as a file. */
export const titleOf = (world: World, report: Report) =>
  `${vehicleOf(world, report).registration} ${write(report.created, 'shown')}`;

export const driverName = (world: World, report: Report) => fullName(driverOf(world, report));

export const openDefects = ({ reports }: World, { id }: Vehicle): string[] =>
  reports
    .filter(({ vehicleId, approvedBy }) => vehicleId === id && !approvedBy)
    .flatMap(({ lines }) =>
      lines.filter(line => isDefect(line) && !line.isClosed).map(({ question }) => question),
    );
