import type { VehicleEnquiryRecord } from '@/records/government';
import { longestWait, refusalText } from '@/services/api';
import { driverChecksService } from '@/services/driverChecksService';
import { vehicleService } from '@/services/vehicleService';

type MotAnswer = {
  vehicle?: VehicleEnquiryRecord;
  /** The day on which the MOT runs out, as "2026.05.31". */
  motDate?: string;
  /** The server's words in the place of a vehicle. */
  refusal?: string;
};

/** The two requests go out one after the other, under a spinner that covers the screen. */
const patience = longestWait / 2;

/** Tax and MOT of any registration. Where the government's records are silent, the back end's own are asked. */
export async function findMot(registration: string): Promise<MotAnswer> {
  const answer = await vehicleService.getGovVehicleData(registration, false, patience).catch(() => undefined);
  const known = answer?.data?.original;
  if (known && known !== 'error' && known.data)
    return { vehicle: known.data, motDate: known.datamot?.[0]?.annualTestExpiryDate };
  try {
    const { data, mot_date } = await driverChecksService.getSingleVehicleDetailsByVehicleNo(
      registration,
      patience,
    );
    if (!data) throw data;
    return { vehicle: data, motDate: mot_date };
  } catch (failure) {
    const refusal = refusalText(failure);
    if (refusal) return { refusal };
    throw failure;
  }
}
