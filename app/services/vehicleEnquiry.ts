import axios from 'axios';

import { appConstants } from '@/constants/appConstants';
import type { MotHistoryRecord, VehicleEnquiryRecord } from '@/records/government';

import { vehicleService } from './vehicleService';

/** What the government's own service knows of a registration. It knows the app by its key, and no user. */
async function askGovernment(registrationNumber: string): Promise<VehicleEnquiryRecord> {
  const { govReg, govApiKey } = appConstants;
  const { data } = await axios.post<VehicleEnquiryRecord>(
    govReg,
    { registrationNumber },
    { headers: { 'x-api-key': govApiKey, Authorization: `Bearer ${govApiKey}` } },
  );
  if (typeof data !== 'object') throw data;
  return data;
}

export type FoundVehicle = { enquiry: VehicleEnquiryRecord; mot?: MotHistoryRecord };

/** A vehicle by its registration, with its last MOT. The two are asked one after the other; without either there is none. */
export async function findVehicle(registration: string): Promise<FoundVehicle> {
  const enquiry = await askGovernment(registration);
  const { data } = await vehicleService.getGovVehicleData(registration);
  const known = data?.original;
  return { enquiry, mot: known === 'error' ? undefined : known?.datamot?.[0] };
}

/** A trailer by its registration: the government knows it by its MOT history alone. */
export async function findTrailer(registration: string): Promise<MotHistoryRecord | undefined> {
  const [trailer] = await vehicleService.getGovVehicleData(registration, true);
  return trailer?.registration ? trailer : undefined;
}
