import type { VehicleEnquiryRecord } from '@/records/government';
import { longestWait, refusalText } from '@/services/api';
import { driverChecksService } from '@/services/driverChecksService';
import { vehicleService } from '@/services/vehicleService';

type MotAnswer = {
  vehicle?: VehicleEnquiryRecord;
  /** When the MOT runs out, such as "2026.05.31". */
  motDate?: string;
  /** The server's message if it knows no vehicle. */
  refusal?: string;
};

/** Half the time for each request, since they follow one another below a spinner. */
const patience = longestWait / 2;

/** Finds tax and MOT of any registration: at the government, or if that knows nothing, at the back end. */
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
