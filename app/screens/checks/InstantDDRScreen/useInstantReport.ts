import { navigate, screens } from '@/navigation';
import { showAlert } from '@/platform/dialogs';
import { driverChecksService } from '@/services/driverChecksService';
import {
  setInstantDDROdoData,
  setReportFormCompletedStatus,
  setVehicleDefectInitialData,
} from '@/store/slices/vehicleCheckSlice';
import { rememberAccount } from '@/store/rememberAccount';
import { store } from '@/store/store';

import { useDeclaredReport } from '../submission';
import { toInstantReport } from './toInstantReport';

/** Sends an instant report after the driver's declaration, and goes home. */
export const useInstantReport = () =>
  useDeclaredReport(async takeBack => {
    const isStillActive = rememberAccount();
    const { instantDDR, selectedVehicleNumber: vehicle } = store.getState().vehicleChecks;
    const { questions } = instantDDR;
    let submitted = instantDDR;
    /**
     * Replaces the defects of the draft. Once the report rests in the queue, they must be gone, or a restart would offer
     * them again.
     */
    function hold(defects = questions) {
      store.dispatch(setInstantDDROdoData({ questions: defects }));
      submitted = store.getState().vehicleChecks.instantDDR;
    }
    const isOwnDraft = () => store.getState().vehicleChecks.instantDDR === submitted;
    await driverChecksService.saveInstantDDRReport(toInstantReport(instantDDR), {
      vehicle,
      whenQueued: () => hold([]),
      takeBack() {
        if (!takeBack()) return false;
        if (isOwnDraft()) hold();
        return true;
      },
    });

    // The driver may have begun something else meanwhile, which has a draft of its own.
    if (isOwnDraft()) {
      store.dispatch(setReportFormCompletedStatus(true));
      store.dispatch(setVehicleDefectInitialData());
    }
    if (isStillActive()) showAlert('Success', 'Instant Driving Report Submitted Successfully.');
    return () => navigate(screens.mainStack, { screen: screens.main.dashboard });
  });
