import { reportServices } from '@/services/reportServices';
import type { CheckDraft } from '@/records/checks';
import { setSubmittedForm, type SubmittedForm } from '@/store/slices/vehicleCheckSlice';
import { store } from '@/store/store';

import { filterQuestionsByVehicleId } from './engine/filterQuestionsByVehicleId';
import { followUp } from './engine/followUp';

/**
 * Submits the open form as it is at this moment, and counts it as submitted from then on: nothing may lead its driver
 * into doing it again. Rejects with the back end's refusal, and the form is open again then.
 */
export async function submitForm(report: CheckDraft, { needsPosition = false } = {}) {
  const { vehicleChecks } = store.getState();
  const { reportFormActiveData: form, selectedVehicleNumber: vehicle } = vehicleChecks;
  const next = followUp(vehicleChecks.linkedFormId, vehicleChecks);
  const submitted: SubmittedForm =
    next && next !== 'missing'
      ? { next: { ...next, questions: filterQuestionsByVehicleId(next, report.vehicle_id) } }
      : {};
  await reportServices.saveVehicleDefectReport(report, {
    formName: form.name || 'Vehicle Check',
    vehicle,
    needsPosition,
    whenQueued: () => store.dispatch(setSubmittedForm(submitted)),
    takeBack() {
      if (store.getState().vehicleChecks.submittedForm !== submitted) return false;
      store.dispatch(setSubmittedForm(undefined));
      return true;
    },
  });
  return { isNextMissing: next === 'missing' };
}
