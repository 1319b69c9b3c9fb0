import axios from 'axios';

import { appConstants } from '@/constants/appConstants';
import type { MotHistoryRecord, VehicleEnquiryRecord } from '@/records/government';

import { answerOf, whileItMoves, type ApiEnvelope } from './api';
import { vehicleService } from './vehicleService';

/** The answers about a registration that isn't known, or is none. Other failures say nothing of it. */
const unknown = [400, 404, 422];

/** The back end also says it in the body of a good answer. */
function unlessUnknown(failure: unknown): undefined {
  const { status } = answerOf(failure) ?? (failure as ApiEnvelope | undefined) ?? {};
  if (!unknown.includes(Number(status))) throw failure;
}

/** What the government's own service knows of a registration. It knows the app by its key, and no user. */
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

/** A vehicle by its registration, with its last MOT: the two are asked one after the other. One that isn't known has no facts. */
export async function findVehicle(registration: string): Promise<FoundVehicle> {
  const enquiry = await askGovernment(registration).catch(unlessUnknown);
  if (!enquiry) return { enquiry: {} };
  const known = (await vehicleService.getGovVehicleData(registration).catch(unlessUnknown))?.data?.original;
  return { enquiry, mot: known === 'error' ? undefined : known?.datamot?.[0] };
}

/** A trailer by its registration: the government knows it by its MOT history alone. */
export async function findTrailer(registration: string): Promise<MotHistoryRecord> {
  const [trailer] = (await vehicleService.getGovVehicleData(registration, true).catch(unlessUnknown)) ?? [];
  return trailer?.registration ? trailer : {};
}
