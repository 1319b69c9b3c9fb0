import { pellundUrlConstants } from '@/constants/pellundUrlConstants';
import type {
  ActivityChartRequest,
  ActivityDaySummary,
  ActivityGraph,
  ActivityGraphRow,
} from '@/records/activityChart';
import type { PellundAnswer } from '@/records/telematics';

import { callPellund } from './callPellund';

type ByName<Entry> = PellundAnswer<Record<string, Entry> | null>;

/** Tachograph activity by the name of a driver or vehicle. The caller judges the answer by its `data`. */
export const chartsService = {
  /** For vehicles. */
  getDriverOrVehicleActivityChartData: (body: ActivityChartRequest) =>
    callPellund<ByName<ActivityGraphRow[]>>({
      path: pellundUrlConstants.getVehicleOrDriverChartActivity,
      body,
    }),

  /** For drivers, with their infringements. */
  getDriverOrVehicleActivityChartData2: (body: ActivityChartRequest) =>
    callPellund<ByName<ActivityGraph>>({
      path: pellundUrlConstants.getVehicleOrDriverChartActivity,
      version: 2,
      body,
    }),

  getDriverOrVehicleAllActivityData: (body: ActivityChartRequest) =>
    callPellund<ByName<ActivityDaySummary[]>>({
      path: pellundUrlConstants.getVehicleOrDriverAllActivity,
      body,
    }),
};
