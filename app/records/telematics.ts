import type { Id } from './common';

/** The body of the telematics API's answers. */
export type PellundAnswer<Data = unknown> = {
  /** 200, as a number or a text, when the request was carried out. */
  code?: Id;
  status?: string;
  message?: string;
  data?: Data;
};

/** A tracker. Without an `imei` none is fitted. */
export type TrackerDevice = {
  id: number;
  IMEI?: Id;
  iccid?: Id;
  model?: Id;
  device_no?: Id;
  /** The maker's name; calls send its number. */
  vendor?: string;
  gen?: number;
  status?: string | null;
  company?: { full_name?: string } | null;
  vehicle?: { registration_number?: string } | null;
  latitude?: number | string;
  longitude?: number | string;
  last_connected?: string;
};

export type TelematicsVehicle = {
  id: number;
  registration_number: string;
  status?: string;
  device?: Partial<TrackerDevice> | null;
  company?: { full_name?: string } | null;
};

/** A driver's tachograph card; it expires at `cardExpiryDate` seconds after the beginning of 1970. */
export type DriverCard = { id: Id; full_name?: string; cardNumber: string; cardExpiryDate: number };

/** An operator's tachograph card, valid till a day written in one of four forms. */
export type CompanyCard = { valid_till?: string };
