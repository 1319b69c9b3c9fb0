import { toasting } from '@/components/dialogs/toasting';
import { navigate, screens } from '@/navigation';
import type { CheckForm } from '@/records/checks';
import {
  setLinkedFormIds,
  setReportFormCompletedStatus,
  setVehicleDefectInitialData,
  setVehicleDefectInitialDataForSecondForm,
} from '@/store/slices/vehicleCheckSlice';
import { resetTimer, startTimer } from '@/store/slices/vehicleChecksTimerSlice';
import { store } from '@/store/store';

import { filterQuestionsByVehicleId } from './engine/filterQuestionsByVehicleId';
import type { followUp } from './engine/followUp';

/** The check is over, submitted or given up: home, and nothing of it is left. */
export function endCheck(): void {
  store.dispatch(resetTimer());
  store.dispatch(setReportFormCompletedStatus(true));
  navigate(screens.mainStack, { screen: screens.main.dashboard });
  store.dispatch(setVehicleDefectInitialData());
}

/** The same vehicle, odometer and levels go on in a form of their own. */
function openLinkedForm(form: CheckForm): void {
  const { vehicle_id, form_id: submittedFormId } = store.getState().vehicleChecks.vehicleDefectReportFormData;
  const questions = filterQuestionsByVehicleId(form, vehicle_id);
  store.dispatch(
    setVehicleDefectInitialDataForSecondForm({
      form_id: form.id,
      questions,
      activeData: { ...form, questions },
    }),
  );
  store.dispatch(setReportFormCompletedStatus(false));
  store.dispatch(setLinkedFormIds(submittedFormId));
}

/** Leaves a submitted form for what `followUp` found. */
export function goOnAfter(next: ReturnType<typeof followUp>): void {
  if (!next || next === 'missing') {
    if (next) toasting.showToast('No questions found in next form');
    endCheck();
    return;
  }
  openLinkedForm(next);
  store.dispatch(startTimer({ vehicleCheckType: next.name || 'Vehicle Check', formId: next.id }));
  navigate(screens.main.driverChecks.reportForm);
}
