import type { RecentTorqueReport } from '@/store/slices/vehicleSlice';

const pauseMs = 30 * 60 * 1000;

/** Whether a vehicle's wheel nuts can be read again: they need half an hour on the road to settle. */
export function checkVehicleDateDifference(
  reports: RecentTorqueReport[],
  vehicleNumber: string,
  now = Date.now(),
): boolean {
  const last = reports.findLast(report => report.vehicle_number === vehicleNumber && report.created_at);
  const since = last ? now - new Date(last.created_at).getTime() : NaN;
  return !(since < pauseMs);
}
