import { navigate, screens } from '@/navigation';
import type { TorqueReportRecord } from '@/records/reports';
import { readUtcDate } from '@/utils/dates';

/** Wheel nuts settle on the road: before that, a second reading tells nothing. */
const settlingMinutes = 30;

export const getMinutesDifference = (date = '') =>
  (Date.now() - (readUtcDate(date)?.getTime() ?? NaN)) / 60_000;

/** Whether more time has passed than `minutes`. Also true for a date that can't be read. */
export const timeDifferenceOnMinutes = (date: string | undefined, minutes: number) =>
  !(getMinutesDifference(date) <= minutes);

export const nextTorque = 'Next Torque';

/** The text beside a report: that a second reading can be made, how long that has to wait, or nothing if there is one. */
export function secondReadingText({ has_child, updated_at }: TorqueReportRecord) {
  if (has_child !== 'N') return undefined;
  if (timeDifferenceOnMinutes(updated_at, settlingMinutes)) return nextTorque;
  const minutes = Math.floor(settlingMinutes - getMinutesDifference(updated_at));
  return `Wait ${minutes} minutes`;
}

/** Opens the form for the second reading, with the wheels that were read first. */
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
