import { useConfirmedSubmit, type ConfirmedSubmit } from '@/components/dialogs/useConfirmedSubmit';
import { navigate, screens } from '@/navigation';
import { getCurrentLocation } from '@/platform/location';
import { toasting } from '@/platform/toasts';
import type { CheckAnswer, CheckDraft } from '@/records/checks';
import { reportServices } from '@/services/reportServices';
import { leaveSubmittedForm } from '@/store/openCheck';
import {
  setReportFormCompletedStatus,
  setSubmittedForm,
  setVehicleDefectInitialData,
  type SubmittedForm,
} from '@/store/slices/vehicleCheckSlice';
import { elapsedSeconds, resetTimer, startTimer } from '@/store/slices/vehicleChecksTimerSlice';
import { store, type RootState } from '@/store/store';
import { formatTimerDisplay } from '@/utils/dates';
import { quietly } from '@/utils/quietly';

import { filterQuestionsByVehicleId, followUp } from './questions';

// The end of a check, in the order in which it happens.

const declaration =
  'I, hereby authorize to sign and submit vehicle check report on my behalf. I confirm that the information provided is accurate to the best of my knowledge.';

/** The end of every report about a vehicle: the driver declares that it is true, and it says where it was made. */
export function useDeclaredReport(send: ConfirmedSubmit['send']) {
  const { confirm, modal } = useConfirmedSubmit({ confirmText: declaration, send });
  return {
    modal,
    confirm() {
      // Found while the driver reads, the position is still fresh at "Ok": nobody waits for it in the rain.
      void quietly(getCurrentLocation(), 'The position was not found ahead.');
      confirm();
    },
  };
}

/** The body of a submitted check form. */
export type VehicleCheckReportPayload = CheckDraft & {
  /** Where it was submitted; empty texts without a position. */
  lat: number | string;
  long: number | string;
  /** Time spent on the form, "HH:mm:ss". */
  timer: string;
};

/** The time taken, as a time of day: the back end knows no other, so after 24 hours it begins anew. */
export const formatReportTimer = (seconds: number): string => formatTimerDisplay(seconds % (24 * 3600));

/** The end of a check form: the driver's declaration, the report, and then the linked form or home. */
export const useCheckSubmission = (answersOf: (state: RootState) => CheckAnswer[]) =>
  useDeclaredReport(async () => {
    const state = store.getState();
    const report: VehicleCheckReportPayload = {
      ...state.vehicleChecks.vehicleDefectReportFormData,
      questions: answersOf(state),
      lat: '',
      long: '',
      timer: formatReportTimer(elapsedSeconds(state.vehicleChecksTimer)),
    };
    const { isNextMissing } = await submitForm(report, { needsPosition: true });
    return () => goOnAfterForm(isNextMissing);
  });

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

/** The check is over, submitted or given up: home, and nothing of it is left. */
export function endCheck(): void {
  store.dispatch(resetTimer());
  store.dispatch(setReportFormCompletedStatus(true));
  navigate(screens.mainStack, { screen: screens.main.dashboard });
  store.dispatch(setVehicleDefectInitialData());
}
