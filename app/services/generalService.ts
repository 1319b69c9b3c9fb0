import { appConstants } from '@/constants/appConstants';
import { urlConstants } from '@/constants/urlConstants';
import { getDeviceId } from '@/platform/device';
import type { FormParts } from '@/utils/formParts';
import type { Id } from '@/records/common';
import { setComplaintTypes, type ComplaintType } from '@/store/slices/generalSlice';
import { store } from '@/store/store';
import type { DashboardAlerts } from '@/records/dashboardAlert';

import { call, isAcceptedRecord, pathTo, type ApiEnvelope, type DataOf } from './api';
import { refreshAccount } from './authService/refreshAccount';
import { callPellund } from './callPellund';

/** Calls that belong to no single feature. */
export const generalService = {
  dashboardAlerts: () =>
    call<DataOf<DashboardAlerts>, DashboardAlerts>({
      path: urlConstants.dashboardAlerts,
      accept: 'body',
      pick: body => body.data,
      busy: true,
    }),

  sendDriverLiveLocation: (driver_id: Id, lat: number, long: number) =>
    call({
      path: urlConstants.sendDriverLiveLocation,
      body: { driver_id, lat, long, address: '-' },
      accept: 'body',
      pick: body => body.data,
    }),

  acceptTermsAndConditions: (term_condition_id: Id, extra: Record<string, unknown>) =>
    call({
      path: urlConstants.acceptTermsAndConditions,
      body: { term_condition_id, ...extra },
      accept: 'body',
      probe: true,
    }),

  // The answer may be the letter itself, with a `status` of its own.
  acceptInfringmentsReport: (form: FormParts) =>
    call({ path: urlConstants.acceptInfringmentReport, body: form, accept: 'http', check: isAcceptedRecord }),

  acceptNotificationLetter: (body: Record<string, unknown>) =>
    call({ path: urlConstants.acceptNotificationLetter, body, accept: 'http', check: isAcceptedRecord }),

  /** Where the account of this `accountToken` is notified. */
  saveFCMToken: async (token: string, accountToken: string) =>
    call({
      path: urlConstants.saveFCMToken,
      body: { token, device_id: await getDeviceId() },
      token: accountToken,
      accept: 'body',
    }),

  updateUserProfile: async (form: FormParts, userId: Id) => {
    const text = await call<DataOf<{ msg?: string } | undefined>, string | undefined>({
      path: pathTo(urlConstants.updateUserProfile, userId),
      query: { _method: 'PATCH' },
      body: form,
      accept: 'body',
      pick: body => body.data?.msg,
    });
    refreshAccount();
    return text;
  },

  getComplaintTypes: (busy = true) =>
    call<DataOf<{ complaint_types?: ComplaintType[] }>, ComplaintType[]>({
      path: urlConstants.complaintTypes,
      accept: 'http',
      pick: body => body.data.complaint_types ?? [],
      keep: body => store.dispatch(setComplaintTypes(body.data.complaint_types ?? [])),
      busy,
    }),

  submitComplaint: (form: FormParts) =>
    call<DataOf<{ msg?: string } | undefined>, string | undefined>({
      path: urlConstants.saveComplaint,
      body: form,
      accept: 'body',
      pick: body => body.data?.msg,
    }),

  /** The telematics record of a vehicle. `signal` ends the request. */
  sigDriverTachoData: <Body = ApiEnvelope>(registration_number: string, options?: { signal?: AbortSignal }) =>
    callPellund<Body>({
      path: urlConstants.vehicleRecordsForBars,
      body: { registration_number },
      authorization: appConstants.pellundToken,
      accept: 'http',
      ...options,
    }),
};
