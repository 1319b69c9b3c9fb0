import { documentCentreServicesIcons as icons } from '@/assets/documentCentreServicesIcons';
import type { InitialDates, TrailerInitialDocuments } from '@/records/documents';

import type { DocumentType, FirstDocument } from './documentType';

/** The dates of a first document, whose fields have the type in their names. */
export const datesOf = <Name extends string>(
  initial: InitialDates<NoInfer<Name>>,
  name: Name,
): Pick<FirstDocument, 'made' | 'due'> => ({
  made: initial[`${name}_initial_last_date`],
  due: initial[`${name}_initial_next_date`],
});

/** Types that vehicles and trailers share. Vehicles' records hold more. */
type Shared = DocumentType<TrailerInitialDocuments>;

/** Vehicles and trailers add the date that counts now, the files and the sheet, each from fields of their own. */
export const inspection = {
  value: 'PMI',
  title: 'Inspection(PMI)',
  icon: icons.PMI,
  services: ['PMI'],
  firstOf: (initial: InitialDates<'pmi'>): FirstDocument => ({ ...datesOf(initial, 'pmi'), files: [] }),
};

export const mot: Shared = {
  value: 'MOT',
  title: 'MOT',
  icon: icons.MOT,
  key: 'next_mot',
  services: ['MOT'],
  firstOf: initial => ({
    ...datesOf(initial, 'mot'),
    currentDue: initial.next_mot,
    files: [initial.next_mot_path],
  }),
};

export const service: Shared = {
  value: 'Service',
  title: 'Service',
  icon: icons.SERVICE,
  key: 'next_service',
  services: ['Service'],
  firstOf: initial => ({
    ...datesOf(initial, 'service'),
    currentDue: initial.next_service,
    files: [initial.next_service_path],
  }),
};

export const brakeTest: Shared = {
  value: 'Brake Test',
  title: 'Brake Test',
  icon: icons.BRAKETEST,
  key: 'next_break',
  services: ['Brake Test'],
  firstOf: initial => ({
    ...datesOf(initial, 'break_test'),
    currentDue: initial.next_break_test,
    files: [initial.next_break_path],
  }),
};
