import type { ClientCompany } from './account';
import type { TyreReportLine } from './wheels';

/** A saved tyre report, as a list shows it and as the header of its lines. */
export type TyreReportSummary = {
  id?: number;
  vehicle?: { vehicle_number?: string } | null;
  trailer?: { registration_number?: string } | null;
  user?: { full_name?: string } | null;
  client?: Partial<ClientCompany>;
  odometer_reading?: number | string;
  wheel_plan?: { name?: string };
  created_at?: string;
};

export type TyreReport = { list?: TyreReportLine[] | null; listing_object?: TyreReportSummary };
