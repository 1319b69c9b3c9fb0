import { sameId, type Id } from '@/records/common';

import { activeUserId } from './selectors';
import { addCheckAside, removeCheckAside } from './slices/checksAsideSlice';
import {
  openCheckOf,
  resumeCheck,
  setLinkedFormIds,
  setReportFormCompletedStatus,
  setVehicleDefectInitialData,
  setVehicleDefectInitialDataForSecondForm,
} from './slices/vehicleCheckSlice';
import { pauseTimer, resetTimer, setTimer } from './slices/vehicleChecksTimerSlice';
import { store } from './store';

/** Yesterday's answers must not pass for today's check. */
const longestMs = 12 * 60 * 60 * 1000;

export const isCheckOpen = () => !store.getState().vehicleChecks.isReportFormCompleted;

export function isCheckTooOld(): boolean {
  const { submittedForm, begunAt = 0 } = store.getState().vehicleChecks;
  return !submittedForm && Date.now() - begunAt > longestMs;
}

/** Drops a check that was left open. */
export function abandonOpenCheck(): void {
  if (!isCheckOpen()) return;
  store.dispatch(resetTimer());
  store.dispatch(setReportFormCompletedStatus(true));
  store.dispatch(setVehicleDefectInitialData());
}

/**
 * A form whose report rests in the queue is done, whether or not its driver has seen that: the linked form is the
 * open one now, with the same vehicle, odometer and levels, or the check is over.
 */
export function leaveSubmittedForm(): void {
  const { submittedForm, vehicleDefectReportFormData: draft } = store.getState().vehicleChecks;
  if (!submittedForm) return;
  const { next } = submittedForm;
  if (!next) return abandonOpenCheck();
  store.dispatch(resetTimer());
  store.dispatch(
    setVehicleDefectInitialDataForSecondForm({
      form_id: next.id,
      questions: next.questions ?? [],
      activeData: next,
    }),
  );
  store.dispatch(setReportFormCompletedStatus(false));
  store.dispatch(setLinkedFormIds(draft.form_id));
}

/** An open check belongs to its driver. Before another account sees the app it goes out of sight, and waits. */
export function putCheckAside(): void {
  leaveSubmittedForm();
  const { begunBy: driverId = activeUserId(store.getState()) } = store.getState().vehicleChecks;
  if (!isCheckOpen() || driverId === undefined) return;
  store.dispatch(pauseTimer());
  const { vehicleChecks, vehicleChecksTimer: timer } = store.getState();
  store.dispatch(addCheckAside({ driverId, check: openCheckOf(vehicleChecks), timer }));
  abandonOpenCheck();
}

/** The active driver's check is the open one again, and nobody else's is. */
export function takeUpOwnCheck(): void {
  leaveSubmittedForm();
  const userId = activeUserId(store.getState());
  const { begunBy } = store.getState().vehicleChecks;
  if (begunBy !== undefined && !sameId(begunBy, userId)) putCheckAside();

  const waiting = store.getState().checksAside.checks.find(({ driverId }) => sameId(driverId, userId));
  if (!waiting || isCheckOpen()) return;
  store.dispatch(resumeCheck(waiting.check));
  store.dispatch(setTimer(waiting.timer));
  store.dispatch(removeCheckAside(waiting.driverId));
}

/** For a driver who logs out. */
export const forgetCheckOf = (driverId: Id) => store.dispatch(removeCheckAside(driverId));
