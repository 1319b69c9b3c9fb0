import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

import { setter } from './setter';

/** The alert that any part of the app can lay over every screen. */
export type AlertData = { title: string; description: string; isAlert: boolean };

export type ComplaintType = { id: number; title: string };

export type GeneralState = {
  complaintTypes: ComplaintType[];
  activeDrivers: number;
  inActiveDrivers: number;
  totalDrivers: number;
  allDrivers: unknown[];
  activeVehicles: number;
  inActiveVehicles: number;
  totalVehicles: number;
  allTrailers: unknown[];
  activeTrailers: number;
  inActiveTrailers: number;
  totalTrailers: number;
  notificationReports: unknown[];
  notificationDocuments: unknown[];
  fcmToken: string;
  alertData: AlertData;
};

const initialState: GeneralState = {
  complaintTypes: [],
  activeDrivers: 0,
  inActiveDrivers: 0,
  totalDrivers: 0,
  allDrivers: [],
  activeVehicles: 0,
  inActiveVehicles: 0,
  totalVehicles: 0,
  allTrailers: [],
  activeTrailers: 0,
  inActiveTrailers: 0,
  totalTrailers: 0,
  notificationReports: [],
  notificationDocuments: [],
  fcmToken: '',
  alertData: { title: '', description: '', isAlert: false },
};

type Counts<Names extends keyof GeneralState> = PayloadAction<Pick<GeneralState, Names>>;

export const generalSlice = createSlice({
  name: 'general',
  initialState,
  reducers: {
    setDriversCounts(state, { payload }: Counts<'activeDrivers' | 'inActiveDrivers' | 'totalDrivers'>) {
      Object.assign(state, payload);
    },
    setVehiclesCounts(state, { payload }: Counts<'activeVehicles' | 'inActiveVehicles' | 'totalVehicles'>) {
      Object.assign(state, payload);
    },
    setTrailerCounts(state, { payload }: Counts<'activeTrailers' | 'inActiveTrailers' | 'totalTrailers'>) {
      Object.assign(state, payload);
    },
    setNotificationReports: setter<GeneralState, 'notificationReports'>('notificationReports'),
    setNotificationDocuments: setter<GeneralState, 'notificationDocuments'>('notificationDocuments'),
    setComplaintTypes: setter<GeneralState, 'complaintTypes'>('complaintTypes'),
    setFcmToken: setter<GeneralState, 'fcmToken'>('fcmToken'),
    setAlertData: setter<GeneralState, 'alertData'>('alertData'),
    hideAppAlert(state) {
      state.alertData = initialState.alertData;
    },
    /** The push token is the device's, not the account's: it stays. */
    setGeneralStateToInitial: state => ({ ...initialState, fcmToken: state.fcmToken }),
  },
});

export const {
  setDriversCounts,
  setVehiclesCounts,
  setTrailerCounts,
  setNotificationReports,
  setNotificationDocuments,
  setComplaintTypes,
  setFcmToken,
  setAlertData,
  hideAppAlert,
  setGeneralStateToInitial,
} = generalSlice.actions;
