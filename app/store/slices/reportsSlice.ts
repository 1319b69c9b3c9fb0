import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

import { upsertById } from '@/records/common';
import type { MotSearchHistoryItem } from '@/records/government';
import type { ReportDetails } from '@/records/reports';
import type { WheelPlan } from '@/records/wheels';
import { setter } from './setter';

export type ReportsState = {
  motSearchHistoryList: MotSearchHistoryItem[];
  trailerWheelPlans: WheelPlan[];
  signatoryReportDetails: ReportDetails[];
  instantSignatoryReportDetails: ReportDetails[];
  vehicleWheelPlans: WheelPlan[];
};

const initialState: ReportsState = {
  motSearchHistoryList: [],
  trailerWheelPlans: [],
  signatoryReportDetails: [],
  instantSignatoryReportDetails: [],
  vehicleWheelPlans: [],
};

const list = <Key extends keyof ReportsState>(key: Key) => setter<ReportsState, Key>(key);

export const reportsSlice = createSlice({
  name: 'reports',
  initialState,
  reducers: {
    setMotSearchHistoryList: list('motSearchHistoryList'),
    setTrailerWheelPlan: list('trailerWheelPlans'),
    setVehicleWheelPlan: list('vehicleWheelPlans'),
    setSignatoryReportDetails(state, { payload }: PayloadAction<ReportDetails>) {
      state.signatoryReportDetails = upsertById(state.signatoryReportDetails, payload);
    },
    setInstantSignatoryReportDetails(state, { payload }: PayloadAction<ReportDetails>) {
      state.instantSignatoryReportDetails = upsertById(state.instantSignatoryReportDetails, payload);
    },
    /** Wheel plans of vehicles are the same for every account. */
    setReportsStateToInitial: state => ({ ...initialState, vehicleWheelPlans: state.vehicleWheelPlans }),
  },
});

export const {
  setMotSearchHistoryList,
  setTrailerWheelPlan,
  setVehicleWheelPlan,
  setSignatoryReportDetails,
  setInstantSignatoryReportDetails,
  setReportsStateToInitial,
} = reportsSlice.actions;
