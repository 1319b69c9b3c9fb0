import { navigate, screens } from '@/navigation';
import { showAlert } from '@/platform/dialogs';
import { driverChecksService } from '@/services/driverChecksService';
import { setReportFormCompletedStatus, setVehicleDefectInitialData } from '@/store/slices/vehicleCheckSlice';
import { store } from '@/store/store';

import { useDeclaredReport } from '../useDeclaredReport';
import { toInstantReport } from './toInstantReport';

/** The end of an instant report: the driver's declaration, the report, and home. */
export const useInstantReport = () =>
  useDeclaredReport(async takeBack => {
    const { instantDDR, selectedVehicleNumber: vehicle } = store.getState().vehicleChecks;
    await driverChecksService.saveInstantDDRReport(toInstantReport(instantDDR), { vehicle, takeBack });

    // Something else may have been begun while it was sent: that has a draft of its own.
    if (store.getState().vehicleChecks.instantDDR === instantDDR) {
      store.dispatch(setReportFormCompletedStatus(true));
      store.dispatch(setVehicleDefectInitialData());
    }
    showAlert('Success', 'Instant Driving Report Submitted Successfully.');
    return () => navigate(screens.mainStack, { screen: screens.main.dashboard });
  });
