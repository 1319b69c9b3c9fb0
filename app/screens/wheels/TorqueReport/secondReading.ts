import { navigate, screens } from '@/navigation';
import type { TorqueReportRecord } from '@/records/reports';
import { readUtcDate } from '@/utils/dates';

/** Wheel nuts settle on the road: only then does a second reading tell whether they hold. */
const settlingMinutes = 30;

export const getMinutesDifference = (date = '') =>
  (Date.now() - (readUtcDate(date)?.getTime() ?? NaN)) / 60_000;

/** Whether more time has passed. A date that can't be read holds nobody up. */
export const timeDifferenceOnMinutes = (date: string | undefined, minutes: number) =>
  !(getMinutesDifference(date) <= minutes);

export const nextTorque = 'Next Torque';

/** What stands beside a report: a second reading, how long it still has to wait, or nothing once it was made. */
export function secondReadingText({ has_child, updated_at }: TorqueReportRecord) {
  if (has_child !== 'N') return undefined;
  if (timeDifferenceOnMinutes(updated_at, settlingMinutes)) return nextTorque;
  const minutes = Math.floor(settlingMinutes - getMinutesDifference(updated_at));
  return `Wait ${minutes} minutes`;
}

/** Opens the form of the first reading again, for the wheels that were read. */
export function openSecondReading(report: TorqueReportRecord): void {
  const { id, have_trailer, reading_detail: oldValues } = report;
  if (have_trailer === true || String(have_trailer) === '1')
    return navigate(screens.torque.trailerwheelplanDetaiil, {
      oldValues,
      wheel_plan_id: report.wheel_plan_id,
      registration_number: report.trailer_no ?? '',
      parent_id: id,
    });
  if (!report.vehicle) return;
  navigate(screens.torque.vehicleTyreReadingScreen, {
    oldValues,
    item: report.vehicle,
    prevOdoReading: report.odometer_reading,
    prevHaveTrailer: have_trailer,
    parent_id: id,
  });
}
