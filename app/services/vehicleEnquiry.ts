import axios from 'axios';

import { appConstants } from '@/constants/appConstants';
import type { MotHistoryRecord, VehicleEnquiryRecord } from '@/records/government';

import { answerOf, whileItMoves, type ApiEnvelope } from './api';
import { vehicleService } from './vehicleService';

/** HTTP statuses that mean: there is no vehicle of this registration. */
const unknown = [400, 404, 422];

/**
 * Gives nothing for an unknown registration, and throws on any other failure. The back end may have the status in the body
 * alone.
 */
function unlessUnknown(failure: unknown): undefined {
  const { status } = answerOf(failure) ?? (failure as ApiEnvelope | undefined) ?? {};
  if (!unknown.includes(Number(status))) throw failure;
}

/** What the government's own service knows of a registration. */
async function askGovernment(registrationNumber: string): Promise<VehicleEnquiryRecord> {
  const { govReg, govApiKey } = appConstants;
  const headers = { 'x-api-key': govApiKey, Authorization: `Bearer ${govApiKey}` };
  const { data } = await whileItMoves(watch =>
    axios.post<VehicleEnquiryRecord>(govReg, { registrationNumber }, { headers, ...watch }),
  );
  if (typeof data !== 'object') throw data;
  return data;
}

export type FoundVehicle = { enquiry: VehicleEnquiryRecord; mot?: MotHistoryRecord };

/**
 * A vehicle by its registration, with its last MOT, which a second request finds. An unknown one has an empty `enquiry`.
 */
export async function findVehicle(registration: string): Promise<FoundVehicle> {
  const enquiry = await askGovernment(registration).catch(unlessUnknown);
  if (!enquiry) return { enquiry: {} };
  const known = (await vehicleService.getGovVehicleData(registration).catch(unlessUnknown))?.data?.original;
  return { enquiry, mot: known === 'error' ? undefined : known?.datamot?.[0] };
}

/** A trailer by its registration, of which the government knows the MOT history alone. */
export async function findTrailer(registration: string): Promise<MotHistoryRecord> {
  const [trailer] = (await vehicleService.getGovVehicleData(registration, true).catch(unlessUnknown)) ?? [];
  return trailer?.registration ? trailer : {};
}
