import { createSlice } from '@reduxjs/toolkit';

import { setter } from './setter';

/** The alert that any part of the app can lay over every screen. */
export type AlertData = { title: string; description: string; isAlert: boolean };

export type ComplaintType = { id: number; title: string };

export type GeneralState = {
  complaintTypes: ComplaintType[];
  fcmToken: string;
  alertData: AlertData;
};

const initialState: GeneralState = {
  complaintTypes: [],
  fcmToken: '',
  alertData: { title: '', description: '', isAlert: false },
};

export const generalSlice = createSlice({
  name: 'general',
  initialState,
  reducers: {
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

export const { setComplaintTypes, setFcmToken, setAlertData, hideAppAlert, setGeneralStateToInitial } =
  generalSlice.actions;
