/** A month's report that the back end keeps. */
export type GapAnalysisReport = { id: number; title?: string };

/** Due dates as "dd-MMM-yyyy", where there are any. */
type VehicleDates = {
  vehicle_number: string;
  next_inspection?: string | null;
  next_pmi?: string | null;
  next_break_test?: string | null;
  next_tax?: string | null;
  next_mot?: string | null;
  next_tacho_two_year_check?: string | null;
};

type TrailerDates = {
  registration_number: string;
  next_pmi?: string | null;
  next_break_test?: string | null;
};

/** A company's month as the back end grades it. */
export type MonthlyReportData = {
  status: number | string;
  /** The company's logo as base64 JPEG. */
  logoData?: string;
  refNo?: string;
  client?: {
    company_name?: string;
    user?: { name?: string; full_name?: string };
    transport_manager?: { user?: { full_name?: string } }[];
  };
  vehicles?: VehicleDates[];
  trailers?: TrailerDates[];
  missingMileage?: Record<string, { PreviousCardWithdrawTime?: string; Difference?: number }[]>;
  infringements?: Record<string, unknown[]>;
  missingCard?: string[];
  /** `last_download_at` and `currentDateTime` are seconds since 1970. */
  lastCards?: { cardHolderFirstName?: string; cardHolderSurName?: string; last_download_at: number }[];
  vudata?: { vehicleRegistrationNumber?: string; currentDateTime: number }[];
  inductionDrivers?: string[];
  tbtDrivers?: string[];
  immigrantDrivers?: string[];
  ninoDrivers?: string[];
  dqcDrivers?: string[];
  tachoDrivers?: string[];
  licenceDrivers?: string[];
  tmChecks?: string;
};
