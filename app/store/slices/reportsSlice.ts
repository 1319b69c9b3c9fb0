import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

import { upsertById } from '@/records/common';
import type { MotSearchHistoryItem } from '@/records/government';
import type {
  DriverReportRow,
  ReportDetails,
  SignatoryReportRow,
  TorqueReportRecord,
} from '@/records/reports';
import type { WheelPlan } from '@/records/wheels';
import { setter } from './setter';

export type ReportsState = {
  vehicleDefectReports: DriverReportRow[];
  vehicleInstantDefectReports: DriverReportRow[];
  motSearchHistoryList: MotSearchHistoryItem[];
  trailerWheelPlans: WheelPlan[];
  torqueReports: TorqueReportRecord[];
  signatoryNotDefectedReports: SignatoryReportRow[];
  signatoryDefectedOpenReports: SignatoryReportRow[];
  signatoryDefectedClosedReports: SignatoryReportRow[];
  signatoryReportDetails: ReportDetails[];
  instantSignatoryReportDetails: ReportDetails[];
  vehicleWheelPlans: WheelPlan[];
};

const initialState: ReportsState = {
  vehicleDefectReports: [],
  vehicleInstantDefectReports: [],
  motSearchHistoryList: [],
  trailerWheelPlans: [],
  torqueReports: [],
  signatoryNotDefectedReports: [],
  signatoryDefectedOpenReports: [],
  signatoryDefectedClosedReports: [],
  signatoryReportDetails: [],
  instantSignatoryReportDetails: [],
  vehicleWheelPlans: [],
};

const list = <Key extends keyof ReportsState>(key: Key) => setter<ReportsState, Key>(key);

export const reportsSlice = createSlice({
  name: 'reports',
  initialState,
  reducers: {
    setVehicleDefectReports: list('vehicleDefectReports'),
    setVehicleInstantDefectReports: list('vehicleInstantDefectReports'),
    setMotSearchHistoryList: list('motSearchHistoryList'),
    setTrailerWheelPlan: list('trailerWheelPlans'),
    setVehicleWheelPlan: list('vehicleWheelPlans'),
    setTorqueReports: list('torqueReports'),
    setSignatoryNotDefectedReports: list('signatoryNotDefectedReports'),
    setSignatoryDefectedOpenReports: list('signatoryDefectedOpenReports'),
    setSignatoryDefectedClosedReports: list('signatoryDefectedClosedReports'),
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
  setVehicleDefectReports,
  setVehicleInstantDefectReports,
  setMotSearchHistoryList,
  setTrailerWheelPlan,
  setVehicleWheelPlan,
  setTorqueReports,
  setSignatoryNotDefectedReports,
  setSignatoryDefectedOpenReports,
  setSignatoryDefectedClosedReports,
  setSignatoryReportDetails,
  setInstantSignatoryReportDetails,
  setReportsStateToInitial,
} = reportsSlice.actions;
