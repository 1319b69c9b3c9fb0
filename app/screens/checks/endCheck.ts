import { navigate, screens } from '@/navigation';
import { toasting } from '@/platform/toasts';
import { leaveSubmittedForm } from '@/store/openCheck';
import { setReportFormCompletedStatus, setVehicleDefectInitialData } from '@/store/slices/vehicleCheckSlice';
import { resetTimer, startTimer } from '@/store/slices/vehicleChecksTimerSlice';
import { store } from '@/store/store';

/** The check is over, submitted or given up: home, and nothing of it is left. */
export function endCheck(): void {
  store.dispatch(resetTimer());
  store.dispatch(setReportFormCompletedStatus(true));
  navigate(screens.mainStack, { screen: screens.main.dashboard });
  store.dispatch(setVehicleDefectInitialData());
}

/** Leaves the submitted form for the one that it called for, or for home. */
export function goOnAfterForm(isNextMissing = false): void {
  const { submittedForm } = store.getState().vehicleChecks;
  // The driver was home meanwhile, and has gone on from there.
  if (!submittedForm) return;
  const { next } = submittedForm;
  if (!next) {
    if (isNextMissing) toasting.showToast('No questions found in next form');
    endCheck();
    return;
  }
  leaveSubmittedForm();
  store.dispatch(startTimer({ vehicleCheckType: next.name || 'Vehicle Check', formId: next.id }));
  navigate(screens.main.driverChecks.reportForm);
}
