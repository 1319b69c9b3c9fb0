import type { TrailerInitialDocuments } from '@/records/documents';
import type { TrailerRecord } from '@/records/trailer';

import { getExpectedDate, getExpectedDateForMonth } from '../upload/expectedDates';
import {
  asText,
  frequencyOptions,
  motStatusOptions,
  pmiStatusOptions,
  showsInspectionDate,
  type UploadType,
} from '../upload/uploadType';
import type { DocumentType } from './documentType';
import { brakeTest, inspection, mot, service } from './sharedTypes';

/** In the order of pickers. */
export const trailerTypes: (DocumentType<TrailerInitialDocuments> & {
  upload: UploadType<TrailerRecord>;
})[] = [
  {
    ...inspection,
    key: 'next_pmi',
    firstOf: ({ trailer_p_m_i_sheet: sheet, ...initial }) => ({
      ...inspection.firstOf(initial),
      currentDue: initial.next_pmi,
      files: sheet ? [initial.next_inspection_path, sheet.path].filter(Boolean) : [],
      sheetId: sheet?.id,
    }),
    upload: {
      code: 'inspection',
      name: 'Inspection',
      newestOf: trailer => ({
        last: trailer.pmi,
        next: trailer.next_pmi,
        frequency: trailer.pmi_interval,
      }),
      seed: (_, { frequency }) => ({
        break_test_inteval: asText(frequency),
        mot_interval: asText(frequency) || '12',
        freg_changed: asText(frequency),
        pmi_status: 'approved',
        mot_status: '',
      }),
      fields: ['status', 'last', 'expected', 'actual', 'frequency', 'file', 'dayToDay', 'forAll'],
      needs: ['status', 'expected', 'actual', 'frequency', 'file'],
      status: { label: 'PMI Status', field: 'pmi_status', options: pmiStatusOptions, isLocked: () => true },
      frequency: { field: 'break_test_inteval', options: frequencyOptions },
      expectedDate: getExpectedDate,
      showsExpected: showsInspectionDate,
      isExpectedOpen: ({ last, next }) => Boolean(last) && !next,
      isMovedByFrequency: ({ next }) => !next,
      waitsToday: ['last'],
    },
  },
  {
    ...mot,
    upload: {
      code: 'mot',
      name: 'MOT',
      done: 'MOT uploaded successfully!',
      newestOf: trailer => ({ last: trailer.mot, next: trailer.next_mot }),
      seed: trailer => ({
        break_test_inteval: asText(trailer.break_test_interval),
        mot_interval: '12',
        freg_changed: asText(trailer.pmi_interval),
        pmi_status: 'approved',
        mot_status: trailer.last_mot ? '' : 'pass',
      }),
      fields: ['status', 'last', 'actual', 'expected', 'file'],
      needs: ['status', 'expected', 'actual', 'file'],
      status: {
        label: 'MOT Status',
        field: 'mot_status',
        options: motStatusOptions,
        isLocked: ({ last }, trailer) => !last && !trailer.last_mot,
      },
      expectedDate: actual => getExpectedDateForMonth(actual, 12),
      expectedField: 'expected_mot_value',
      isExpectedOpen: (_, { mot_status }) => mot_status === 'fail',
      waitsToday: ['last', 'next'],
    },
  },
  {
    ...service,
    upload: {
      code: 'service',
      name: 'Service',
      newestOf: trailer => ({ last: trailer.services, next: trailer.next_service }),
      fields: ['last', 'actual', 'expected', 'file'],
      needs: ['expected', 'actual', 'file'],
      holdsYears: 1,
      isFreed: true,
      waitsToday: ['last', 'next'],
    },
  },
  {
    ...brakeTest,
    upload: {
      code: 'break',
      name: 'Brake Test',
      newestOf: trailer => ({
        last: trailer.break_test,
        next: trailer.next_break_test,
        frequency: trailer.break_test_interval,
      }),
      seed: (_, { frequency }) => ({
        break_test_inteval: asText(frequency),
        mot_interval: asText(frequency),
        freg_changed: asText(frequency),
      }),
      fields: ['last', 'expected', 'frequency', 'actual', 'file', 'dayToDay', 'forAll'],
      needs: ['expected', 'actual', 'frequency', 'file'],
      frequency: { field: 'break_test_inteval', options: frequencyOptions },
      expectedDate: getExpectedDate,
      waitsToday: ['last', 'next'],
    },
  },
];
