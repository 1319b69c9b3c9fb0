import { documentCentreServicesIcons as icons } from '@/assets/documentCentreServicesIcons';
import type { VehicleInitialDocuments } from '@/records/documents';

import type { VehicleRecord } from '@/records/vehicle';

import {
  getExpectedDate,
  getExpectedDateForMonth,
  getExpectedDateForTaxMonth,
} from '../upload/expectedDates';
import {
  asText,
  frequencyOptions,
  motFrequencyOptions,
  motStatusOptions,
  pmiStatusOptions,
  showsInspectionDate,
  taxFrequencyOptions,
  type UploadType,
} from '../upload/uploadType';
import type { DocumentType } from './documentType';
import { brakeTest, datesOf, inspection, mot, service } from './sharedTypes';

/** The inspection's documents, then its sheet, which is always the last entry, even if there is none. */
function inspectionFiles({
  vehicle_p_m_i_doc,
  next_inspection_path,
  vehicle_initial_pmi_sheet,
}: VehicleInitialDocuments) {
  const files = vehicle_p_m_i_doc?.length
    ? vehicle_p_m_i_doc.map(({ path }) => path)
    : [next_inspection_path];
  return files.some(Boolean) ? [...files, vehicle_initial_pmi_sheet?.path || ''] : [];
}

/** In the order of pickers. */
const vehicleTypes: (DocumentType<VehicleInitialDocuments> & { upload: UploadType<VehicleRecord> })[] = [
  {
    ...inspection,
    key: 'next_inspection',
    firstOf: initial => ({
      ...inspection.firstOf(initial),
      currentDue: initial.next_inspection,
      files: inspectionFiles(initial),
      sheetId: initial.vehicle_initial_pmi_sheet?.id,
    }),
    upload: {
      code: 'inspection',
      name: 'Inspection',
      newestOf: vehicle => ({
        last: vehicle.last_inspection,
        next: vehicle.next_inspection,
        frequency: vehicle.get_week,
      }),
      seed: (vehicle, { last, frequency }) => ({
        break_test_inteval: asText(frequency),
        mot_interval: asText(vehicle.mot_interval) || '12',
        freg_changed: asText(frequency),
        pmi_status: last ? '' : 'approved',
        mot_status: '',
      }),
      fields: ['status', 'last', 'expected', 'actual', 'frequency', 'file', 'dayToDay', 'forAll'],
      needs: ['status', 'expected', 'actual', 'frequency', 'file'],
      status: {
        label: 'PMI Status',
        field: 'pmi_status',
        options: pmiStatusOptions,
        isLocked: ({ last }) => !last,
      },
      frequency: { field: 'break_test_inteval', options: frequencyOptions },
      expectedDate: getExpectedDate,
      showsExpected: showsInspectionDate,
      isExpectedOpen: ({ last, next }) => Boolean(last) && !next,
      mostFiles: 4,
      filePrompt: 'Select Documents',
      waitsOnce: true,
    },
  },
  {
    ...mot,
    upload: {
      code: 'mot',
      name: 'MOT',
      done: 'MOT uploaded successfully!',
      newestOf: vehicle => ({
        last: vehicle.last_mot,
        next: vehicle.next_mot,
        frequency: vehicle.mot_interval,
      }),
      seed: (vehicle, { last, frequency }) => ({
        break_test_inteval: asText(vehicle.break_test_inteval),
        mot_interval: asText(frequency) || '12',
        freg_changed: asText(vehicle.get_week),
        pmi_status: '',
        mot_status: last ? '' : 'pass',
      }),
      fields: ['status', 'last', 'frequency', 'actual', 'expected', 'file'],
      needs: ['status', 'expected', 'actual', 'frequency', 'file'],
      status: {
        label: 'MOT Status',
        field: 'mot_status',
        options: motStatusOptions,
        isLocked: ({ last }) => !last,
      },
      frequency: { field: 'mot_interval', options: motFrequencyOptions },
      expectedDate: getExpectedDateForMonth,
      expectedField: 'expected_mot_value',
      isExpectedOpen: (_, { mot_status }) => mot_status === 'fail',
    },
  },
  {
    ...service,
    upload: {
      code: 'service',
      name: 'Service',
      newestOf: vehicle => ({ last: vehicle.last_service, next: vehicle.next_service }),
      fields: ['last', 'actual', 'expected', 'file'],
      needs: ['expected', 'actual', 'file'],
      holdsYears: 1,
      isFreed: true,
    },
  },
  {
    ...brakeTest,
    upload: {
      code: 'break',
      name: 'Brake Test',
      newestOf: vehicle => ({
        last: vehicle.break_test,
        next: vehicle.next_break_test,
        frequency: vehicle.break_test_inteval,
      }),
      seed: (vehicle, { frequency }) => ({
        break_test_inteval: asText(frequency),
        mot_interval: asText(vehicle.mot_interval),
        freg_changed: asText(vehicle.get_week),
      }),
      fields: ['last', 'expected', 'frequency', 'actual', 'file', 'dayToDay', 'forAll'],
      needs: ['expected', 'actual', 'frequency', 'file'],
      frequency: { field: 'break_test_inteval', options: frequencyOptions },
      expectedDate: getExpectedDate,
      filePrompt: 'Select Documents',
    },
  },
  {
    value: 'TAX',
    title: 'TAX',
    icon: icons.TAX,
    key: 'next_tax',
    services: ['TAX'],
    firstOf: initial => ({
      ...datesOf(initial, 'tax'),
      currentDue: initial.next_tax,
      files: [initial.next_tax_path],
    }),
    upload: {
      code: 'next_tax',
      name: 'TAX',
      newestOf: vehicle => ({
        last: vehicle.last_tax,
        next: vehicle.next_tax,
        frequency: vehicle.tax_duration,
      }),
      seed: (_, { frequency }) => ({ tax_frequency: asText(frequency) }),
      fields: ['last', 'frequency', 'actual', 'expected', 'file'],
      needs: ['expected', 'actual', 'file', 'frequency'],
      frequency: { field: 'tax_frequency', options: taxFrequencyOptions },
      expectedDate: getExpectedDateForTaxMonth,
      expectedPrompt: 'Select Actual Date and Frequency',
    },
  },
  {
    value: 'Anti Freeze',
    title: 'Anti Freeze Check',
    icon: icons.ANTIFREEZE,
    key: 'next_anti_freeze_check',
    services: ['Anti Freeze Check'],
    firstOf: initial => ({
      ...datesOf(initial, 'anti_freeze'),
      currentDue: initial.next_anti_freeze_check,
      files: [initial.next_anti_freeze_check_path],
    }),
    upload: {
      code: 'next_anti',
      name: 'Anti Freeze Check',
      documentName: 'Anti Freeze document',
      newestOf: vehicle => ({ last: vehicle.last_anti_freeze_check, next: vehicle.next_anti_freeze_check }),
      fields: ['last', 'actual', 'expected', 'file'],
      needs: ['expected', 'actual', 'file'],
      holdsYears: 1,
      isFreed: true,
    },
  },
  {
    value: 'Insurance',
    title: 'Insurance',
    icon: icons.INSURANCE,
    key: 'next_insurance',
    services: ['Insurance'],
    firstOf: initial => ({
      ...datesOf(initial, 'insurance'),
      currentDue: initial.insurance_next_date,
      files: [initial.next_insurance_path],
    }),
    upload: {
      code: 'next_insurance',
      name: 'Insurance',
      newestOf: vehicle => ({ last: vehicle.insurance_last_date, next: vehicle.insurance_next_date }),
      fields: ['last', 'expected', 'actual', 'file'],
      needs: ['actual', 'file'],
      holdsYears: 1,
      expectedPrompt: 'Select Actual Date',
      isFreed: true,
    },
  },
  {
    value: 'DVS',
    title: 'DVS',
    icon: icons.DVS,
    key: 'next_dvs',
    services: ['DVS'],
    firstOf: initial => ({
      ...datesOf(initial, 'dvs'),
      currentDue: initial.dvs_next_date,
      files: [initial.next_dvs_path],
    }),
    upload: {
      code: 'next_dvs',
      name: 'DVS',
      done: 'DVS Document uploaded successfully!',
      newestOf: vehicle => ({ last: vehicle.dvs_last_date, next: vehicle.dvs_next_date }),
      fields: ['last', 'actual', 'expected', 'dueDate', 'file'],
      needs: ['dueDate', 'actual', 'file'],
      showsExpected: ({ last }) => Boolean(last),
      isExpectedOpen: ({ next }) => !next,
      isFreed: true,
    },
  },
  {
    value: 'Tacho 2 Year Check',
    title: 'Tacho 2 Year',
    icon: icons.TACHO2,
    key: 'next_tacho_2_year_check',
    services: ['Tacho 2 Year', 'Tacho 2 Year Check'],
    firstOf: initial => ({
      ...datesOf(initial, 'tacho_2_year'),
      currentDue: initial.next_tacho_two_year_check,
      files: [initial.next_tacho_2_year_check_path],
    }),
    upload: {
      code: 'next_tacho2',
      name: 'Tacho 2 Year Check',
      shortName: 'Tacho 2 Year',
      documentName: 'Tacho 2 Year document',
      newestOf: vehicle => ({
        last: vehicle.last_tacho_two_year_check,
        next: vehicle.next_tacho_two_year_check,
      }),
      fields: ['last', 'actual', 'expected', 'file'],
      needs: ['expected', 'actual', 'file'],
      holdsYears: 2,
      expectedPrompt: 'Select Actual Date',
      isFreed: true,
    },
  },
  {
    value: 'Mixer',
    title: 'Mixer',
    icon: icons.MIXER,
    key: 'mixture_inspection_expiry',
    services: ['Mixer'],
    firstOf: initial => ({
      ...datesOf(initial, 'mixer'),
      currentDue: initial.mixture_inspection_expiry,
      files: [initial.mixture_inspection_expiry_path],
    }),
    upload: {
      code: 'mixture_inspection_expiry',
      name: 'Mixer',
      newestOf: vehicle => ({
        last: vehicle.mixer_last_date,
        next: vehicle.mixture_inspection_expiry,
        frequency: vehicle.mixer_frequency,
      }),
      seed: (_, { frequency }) => ({
        break_test_inteval: asText(frequency),
        mot_interval: asText(frequency),
        freg_changed: asText(frequency),
      }),
      fields: ['last', 'frequency', 'actual', 'expected', 'file', 'dayToDay', 'forAll'],
      needs: ['expected', 'actual', 'frequency', 'file'],
      frequency: { field: 'break_test_inteval', options: frequencyOptions },
      expectedDate: getExpectedDate,
    },
  },
];

const withoutMixer = vehicleTypes.filter(({ value }) => value !== 'Mixer');

export const typesOfVehicle = (isMixer = false) => (isMixer ? vehicleTypes : withoutMixer);
