import { urlConstants } from '@/constants/urlConstants';
import type { CheckAnswer } from '@/records/checks';
import type { Id } from '@/records/common';
import type { OfflineRequest } from '@/records/offlineRequest';
import type { DriverDefectReport } from '@/records/reports';
import { readUtcDate } from '@/utils/dates';
import { isFormParts } from '@/utils/formParts';

import { driverService } from '../driverService';

/** Clocks of phones differ from the back end's. */
const clockMs = 5 * 60_000;
/** Lists begin with what came last. */
const mostLookedAt = 3;

type Sent = Record<string, unknown>;
type SavedLine = NonNullable<DriverDefectReport['questions']>[number];

type Family = {
  list: typeof driverService.getDriversDefectReportsV3;
  read: typeof driverService.getDriversDefectSingleReportsV3;
  sentLines: (sent: Sent) => unknown[][];
  savedLine: (line: SavedLine) => unknown[];
};

/** Where drivers find again what was sent to a path, and what its lines say here and there. */
const families: Record<string, Family | undefined> = {
  [urlConstants.saveVehicleDefectReport]: {
    list: driverService.getDriversDefectReportsV3,
    read: driverService.getDriversDefectSingleReportsV3,
    sentLines: ({ questions }) =>
      ((questions ?? []) as CheckAnswer[]).map(({ action, description }) => [action, description]),
    savedLine: ({ action, description }) => [action, description],
  },
  [urlConstants.instantDDRReportSave]: {
    list: driverService.getDriverInstantsDefectReports,
    read: driverService.getInstantDefectSingleReportsV3,
    sentLines: sent =>
      Object.keys(sent)
        .filter(name => name.startsWith('question['))
        .map(name => [sent[name], sent[name.replace('question', 'answer')]]),
    savedLine: ({ question, answer }) => [question, answer],
  },
};

const text = (value: unknown) => String(value ?? '').trim();

/** What the lines say, in whatever order they come. */
const allOf = (lines: unknown[][]) => JSON.stringify(lines.map(line => line.map(text).join('\n')).sort());

/**
 * Whether the back end has a report that was sent before, though nobody said so: phones are put into pockets, and lorries
 * leave the signal, while the answer is on its way. Only one that says the same in every line counts as this one.
 */
export async function hasArrived({ url, data, vehicle, sentAt }: OfflineRequest): Promise<boolean> {
  const family = families[url];
  if (!family || sentAt === undefined) return false;
  const sent: Sent = isFormParts(data) ? Object.fromEntries(data) : data;
  const { vehicle_id, form_id, trailer_no, odometer_reading } = sent;

  const { data: rows } = await family.list(1, { vehicle_id: vehicle_id as Id, check_id: form_id as Id });
  for (const { id } of rows.slice(0, mostLookedAt)) {
    const saved = await family.read(id);
    if (
      Number(readUtcDate(saved.created_at ?? '')) > sentAt - clockMs &&
      text(saved.vehicle?.vehicle_number) === text(vehicle) &&
      text(saved.trailer_no) === text(trailer_no) &&
      (!odometer_reading || Number(saved.odometer_reading) === Number(odometer_reading)) &&
      allOf((saved.questions ?? []).map(family.savedLine)) === allOf(family.sentLines(sent))
    )
      return true;
  }
  return false;
}
