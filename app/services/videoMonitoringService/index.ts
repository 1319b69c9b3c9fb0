import type { Id } from '@/records/common';
import { withinTime } from '@/utils/withinTime';

import { longestWait } from '../api';
import { actionAddress } from './addresses';

export * from './addresses';

/** Gives the body of an answer with HTTP 200; anything else rejects. */
function ask<Answer>(action: string, fields?: Record<string, Id>): Promise<Answer> {
  return withinTime(longestWait, async signal => {
    const response = await fetch(actionAddress(action, fields), { method: 'POST', signal });
    const answer: Answer = await response.json();
    if (response.status !== 200) throw answer;
    return answer;
  });
}

/** The server of the vehicles' cameras. It knows a vehicle by its registration. */
export const videoMonitoringService = {
  loginToVideoMonitoring: () => ask<{ jsession?: string }>('login'),

  getVideosAvailableChannels: (jsession: string, vehiIdno: string) =>
    ask<{ devices?: { channel?: object | null }[] }>('getDeviceByVehicle', { jsession, vehiIdno }),

  checkDeviceOnlineStatus: (jsession: string, vehiIdno: string) =>
    ask<{ onlines?: { vid?: string; online?: number }[] }>('getDeviceOlStatus', {
      jsession,
      vehiIdno,
      status: 1,
    }),

  checkRealTimeStatusForDevice: (jsession: string, vehiIdno: string) =>
    ask<{ status?: { mlat?: Id; mlng?: Id }[] }>('getDeviceStatus', { jsession, vehiIdno, status: 1 }),
};
