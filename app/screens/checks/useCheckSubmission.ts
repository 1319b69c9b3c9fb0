import type { CheckAnswer, CheckDraft } from '@/records/checks';
import { elapsedSeconds } from '@/store/slices/vehicleChecksTimerSlice';
import { store, type RootState } from '@/store/store';

import { goOnAfterForm } from './endCheck';
import { formatReportTimer } from './engine/formatReportTimer';
import { submitForm } from './submitForm';
import { useDeclaredReport } from './useDeclaredReport';

/** The body of a submitted check form. */
export type VehicleCheckReportPayload = CheckDraft & {
  /** Where it was submitted; empty texts without a position. */
  lat: number | string;
  long: number | string;
  /** Time spent on the form, "HH:mm:ss". */
  timer: string;
};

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
