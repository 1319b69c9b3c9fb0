/** A vehicle as the licensing agency knows it. Days as "yyyy-MM-dd", months as "yyyy-MM". */
export type VehicleEnquiryRecord = {
  registrationNumber?: string;
  co2Emissions?: number;
  engineCapacity?: number | null;
  markedForExport?: boolean;
  fuelType?: string;
  motStatus?: string;
  revenueWeight?: number | null;
  colour?: string;
  make?: string;
  typeApproval?: string;
  yearOfManufacture?: number;
  taxDueDate?: string;
  taxStatus?: string;
  dateOfLastV5CIssued?: string;
  wheelplan?: string;
  monthOfFirstRegistration?: string;
};

/** The tests of a vehicle or trailer, the latest first. Days as "yyyy.MM.dd". */
export type MotHistoryRecord = {
  registration?: string;
  make?: string;
  model?: string;
  registrationDate?: string;
  annualTestExpiryDate?: string;
  annualTests?: { testDate?: string; expiryDate?: string }[];
};

/** `original` is the text "error" when nothing was found. */
export type GovVehicleDetails = {
  data?: { original?: 'error' | { data?: VehicleEnquiryRecord; datamot?: MotHistoryRecord[] } };
};

/** One look-up of a vehicle, as the history lists it. `mot_date` is a day as "yyyy-MM-dd", or empty. */
export type MotSearchHistoryItem = {
  registration_number?: string;
  created_at?: string;
  mot_date?: string;
  mot_data_arr?: VehicleEnquiryRecord;
};

/** A look-up of the history, ready to be shown again. */
export type SavedMot = VehicleEnquiryRecord & { mot_date?: string };
