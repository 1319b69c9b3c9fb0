import { urlConstants } from '@/constants/urlConstants';
import type { Id } from '@/records/common';
import { removeOfflineRequestById } from '@/store/slices/appSlice';
import { store } from '@/store/store';

import { callForResponse } from '../api';
import { queuedSave } from '../offline/submit';

/** Reports that a driver may submit without a connection. */
export const queuedReports = {
  saveVehicleDefectReport: queuedSave({ url: urlConstants.saveVehicleDefectReport }),

  saveVehicleTyreWheelReadings: queuedSave({
    url: urlConstants.saveTyreWheelMangement,
    formName: 'Tyre Wheel Report',
  }),

  saveTrailerTyreWheelReadings: queuedSave({
    url: urlConstants.saveTrailerWheelManagement,
    formName: 'Trailer Wheel Report',
  }),

  saveTorqueWheelReport: queuedSave({ url: urlConstants.saveTorqueReports, formName: 'Torque Report' }),

  /**
   * Posts a check that waits in the queue, but beside the queue: that may be sending it at the same moment, and the report
   * arrives twice. No screen calls this.
   */
  saveVehicleDefectReportAndRemoveFromR: async (body: Record<string, unknown>, requestId: Id) => {
    const response = await callForResponse({
      path: urlConstants.saveVehicleDefectReportV2,
      body,
      accept: 'any',
    });
    if (response?.status === 200) store.dispatch(removeOfflineRequestById(requestId));
    return response?.data;
  },
};
