import { reportServices } from '@/services/reportServices';
import type { CheckDraft } from '@/records/checks';
import { setReportFormCompletedStatus } from '@/store/slices/vehicleCheckSlice';
import { resetTimer } from '@/store/slices/vehicleChecksTimerSlice';
import { store } from '@/store/store';

import { followUp } from './engine/followUp';

/** Sends a form of the check and tells what follows it. Rejects with the back end's refusal, and changes nothing then. */
export async function submitForm(report: CheckDraft): Promise<ReturnType<typeof followUp>> {
  const { reportFormActiveData: form, linkedFormId } = store.getState().vehicleChecks;
  await reportServices.saveVehicleDefectReport(report, form.name || 'Vehicle Check');
  // The record is safe: from here on nothing may lead the driver into submitting it again. Another check, begun
  // while this one was on its way, goes on.
  if (store.getState().vehicleChecks.reportFormActiveData === form) {
    store.dispatch(resetTimer());
    store.dispatch(setReportFormCompletedStatus(true));
  }
  return followUp(linkedFormId, store.getState().vehicleChecks);
}
