import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

import type { CheckAnswer, CheckDraft, CheckForm, InstantDDRDraft } from '@/records/checks';
import { upsertById, type Id } from '@/records/common';
import type { VehicleRecord, VehicleWithMapData } from '@/records/vehicle';
import { setter } from './setter';

export type VehicleCheckState = {
  /** false while a check, or a linked form of it, is under way. */
  isReportFormCompleted: boolean;
  reportFormsData: CheckForm[];
  reportFormActiveData: Partial<CheckForm>;
  /** 1-based number of the question on screen, where one is shown at a time. */
  reportFormCurrentQuestionIndex: number;
  lastOdoMeterReading: number | string;
  vehiclesData: VehicleRecord[];
  vehiclesWithMapData: VehicleWithMapData[];
  dropdownVehicles: VehicleRecord[];
  vehiclesDataV3: VehicleRecord[];
  vehicleDefectReportFormData: CheckDraft;
  /** Forms completed in the current chain of linked forms. */
  linkedFormIds: Id[];
  linkedFormId?: Id;
  instantDDR: InstantDDRDraft;
  vehicleSelectionScreenPath: string;
  selectedVehicleNumber: string;
};

export const vehicleDefectInitialData: CheckDraft = {
  vehicle_id: '',
  form_id: 0,
  odometer_reading: '',
  trailer_no: '',
  is_trailer: '',
  client_id: 0,
  adblue_level: '',
  fuel_level: '',
  questions: [],
};

const emptyForm: CheckForm = {
  id: 0,
  client_id: 0,
  name: '',
  secondary_name: '',
  status: '',
  only_for_signatory: 0,
  created_at: '',
  updated_at: '',
  odometer_reading_required: 0,
  bk_fuel_levels_required: 0,
  is_trailer: '',
  fuel_levels_required: 0,
  complete_name: '',
  questions: [],
};

const initialState: VehicleCheckState = {
  isReportFormCompleted: true,
  reportFormsData: [],
  reportFormActiveData: emptyForm,
  reportFormCurrentQuestionIndex: 1,
  lastOdoMeterReading: '',
  vehiclesData: [],
  vehiclesWithMapData: [],
  dropdownVehicles: [],
  vehiclesDataV3: [],
  vehicleDefectReportFormData: vehicleDefectInitialData,
  linkedFormIds: [],
  instantDDR: {
    odometer_reading: '',
    vehicle_id: 0,
    fuel_level: '',
    adblue_level: '',
    is_trailer: false,
    trailer_image: '',
    questions: [],
  },
  vehicleSelectionScreenPath: '',
  selectedVehicleNumber: '',
};

const field = <Key extends keyof VehicleCheckState>(key: Key) => setter<VehicleCheckState, Key>(key);

/** The reducer of an action that puts its payload into one field of the draft. */
const draftField =
  <Key extends keyof CheckDraft>(key: Key) =>
  (state: VehicleCheckState, action: PayloadAction<CheckDraft[Key]>) => {
    state.vehicleDefectReportFormData[key] = action.payload;
  };

/** What every reset of a check has in common. */
const noCheck = {
  vehicleDefectReportFormData: vehicleDefectInitialData,
  reportFormActiveData: {},
  reportFormCurrentQuestionIndex: 1,
  lastOdoMeterReading: '',
  instantDDR: {},
} satisfies Partial<VehicleCheckState>;

export const vehicleCheckSlice = createSlice({
  name: 'vehicleChecks',
  initialState,
  reducers: {
    setReportFormCompletedStatus: field('isReportFormCompleted'),
    setReportFormsData: field('reportFormsData'),
    setActiveReportFormData: field('reportFormActiveData'),
    setReportFormCurrentQuestionsIndex: field('reportFormCurrentQuestionIndex'),
    setLastOdoMeterReading: field('lastOdoMeterReading'),
    setVehiclesData: field('vehiclesData'),
    setVehiclesWithMapData: field('vehiclesWithMapData'),
    setDropdownVehicles: field('dropdownVehicles'),
    setVehiclesDataV3: field('vehiclesDataV3'),
    setLinkedFormId: field('linkedFormId'),
    setVehicleSelectionScreenPath: field('vehicleSelectionScreenPath'),
    setSelectedVehicleNumber: field('selectedVehicleNumber'),

    setOdoMeterReading: draftField('odometer_reading'),
    setAdBlueLevel: draftField('adblue_level'),
    setFuelLevel: draftField('fuel_level'),
    setFormId: draftField('form_id'),
    setTrailerNumber: draftField('trailer_no'),
    setIsTrailer: draftField('is_trailer'),
    setClientId: draftField('client_id'),
    setTrailerImage: draftField('trailer_image'),
    setVehicleId(state, { payload }: PayloadAction<Id>) {
      Object.assign(state.vehicleDefectReportFormData, {
        vehicle_id: payload,
        adblue_level: '-',
        fuel_level: '-',
      });
    },
    setQuestionData(state, { payload }: PayloadAction<CheckAnswer>) {
      const draft = state.vehicleDefectReportFormData;
      draft.questions = upsertById(draft.questions, payload);
    },
    setLinkedFormIds(state, { payload }: PayloadAction<Id>) {
      state.linkedFormIds = [...(state.linkedFormIds ?? []), payload];
    },
    setInstantDDROdoData(state, { payload }: PayloadAction<InstantDDRDraft>) {
      Object.assign(state.instantDDR, payload);
    },

    /** A new check begins, or the current one is over. */
    setVehicleDefectInitialData: state => ({
      ...state,
      ...noCheck,
      linkedFormIds: [],
      linkedFormId: undefined,
    }),
    /** Back at the choice of the form: the vehicle stays chosen. */
    setVehicleDefectInitialDataOnFormsScreen(state) {
      const { vehicle_id, form_id, client_id } = state.vehicleDefectReportFormData;
      Object.assign(state, {
        vehicleDefectReportFormData: {
          ...vehicleDefectInitialData,
          vehicle_id,
          form_id,
          client_id,
          adblue_level: 0,
          fuel_level: 0,
        },
        reportFormCurrentQuestionIndex: 1,
        linkedFormIds: [],
        linkedFormId: undefined,
        instantDDR: {},
      });
    },
    /** A linked form continues the same draft with its own questions. */
    setVehicleDefectInitialDataForSecondForm(
      state,
      { payload }: PayloadAction<{ form_id: Id; questions: CheckAnswer[]; activeData: Partial<CheckForm> }>,
    ) {
      Object.assign(state.vehicleDefectReportFormData, {
        form_id: payload.form_id,
        questions: payload.questions,
      });
      state.reportFormActiveData = payload.activeData;
      state.reportFormCurrentQuestionIndex = 1;
      state.linkedFormId = undefined;
    },
    /** The account changes: nothing of the last one's vehicles or checks may be seen by the next. */
    setVehicleStateToInitial: state => ({
      ...state,
      ...noCheck,
      isReportFormCompleted: true,
      reportFormsData: [],
      vehiclesData: [],
      vehiclesDataV3: [],
      vehiclesWithMapData: [],
      dropdownVehicles: [],
    }),
  },
});

export const {
  setReportFormCompletedStatus,
  setReportFormsData,
  setActiveReportFormData,
  setReportFormCurrentQuestionsIndex,
  setLastOdoMeterReading,
  setVehiclesData,
  setVehiclesWithMapData,
  setDropdownVehicles,
  setVehiclesDataV3,
  setLinkedFormId,
  setVehicleSelectionScreenPath,
  setSelectedVehicleNumber,
  setOdoMeterReading,
  setAdBlueLevel,
  setFuelLevel,
  setFormId,
  setTrailerNumber,
  setIsTrailer,
  setClientId,
  setTrailerImage,
  setVehicleId,
  setQuestionData,
  setLinkedFormIds,
  setInstantDDROdoData,
  setVehicleDefectInitialData,
  setVehicleDefectInitialDataOnFormsScreen,
  setVehicleDefectInitialDataForSecondForm,
  setVehicleStateToInitial,
} = vehicleCheckSlice.actions;
