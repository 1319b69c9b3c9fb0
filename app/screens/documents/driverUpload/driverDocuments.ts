import { startOfMonth } from 'date-fns';

import type { Id } from '@/records/common';
import type { DriverRecord } from '@/records/driver';
import type { FormParts, UploadFile } from '@/utils/formParts';

import { DriverDriverDocumentType as codes, hasNoLimit } from '../owners/driverTypes';
import { formDay, readDay, type DayText } from '../days';
import { getExpectedDateForMonth } from '../upload/expectedDates';

/** The values of the form. Days are "05/03/2025". */
export type DriverForm = {
  last: string;
  next: string;
  /** The end of the training cycle, which a qualification card renews as well. */
  lastCycle: string;
  nextCycle: string;
  /** Months until the licence is checked again. */
  frequency: string;
  noLimit: boolean;
  file: UploadFile[];
};

export type DriverDocument = {
  /** The document's code within this form. */
  code: string;
  title: string;
  /** Used in "Last …" and "Next …"; by default the title. */
  name?: string;
  /** The back end's name for the document. */
  service: string;
  /** The document's type in the driver's document centre. */
  centreType: string;
  /** The message if there is no new date. */
  missing: string;
  /** Until when the present document is valid. */
  lastOf: (driver: DriverRecord) => string;
  /** Whether it is too early for a renewal. */
  isNotEligible: (driver: DriverRecord) => boolean;
  /** Whether the user has to enter until when the present document is valid. */
  isLastOpen?: (driver: DriverRecord) => boolean;
};

/** The first of these texts that holds a date. */
const dayOf = (...texts: DayText[]) => texts.map(formDay).find(Boolean) ?? '';

/** A document can be renewed from the month in which it runs out. */
export function isLaterMonth(text: DayText): boolean {
  const day = readDay(text);
  return Boolean(day && startOfMonth(day) > new Date());
}

/** In the order of the picker. */
export const driverDocuments: DriverDocument[] = [
  {
    code: codes.CPC_CARD,
    title: 'CPC Card',
    name: 'CPC Expiry',
    service: codes.CPC_CARD,
    centreType: 'CPC Card',
    missing: 'Please fill value of either CPC Expiry or Cycle End.',
    lastOf: ({ dqc_expiry }) => dayOf(dqc_expiry),
    isNotEligible: ({ dqc_expiry, cpc_cycle_end }) => isLaterMonth(dqc_expiry) && isLaterMonth(cpc_cycle_end),
  },
  {
    code: 'driving_licence',
    title: 'Driving Licence',
    service: codes.DRIVING_LICENCE,
    centreType: 'Driving Licence',
    missing: 'Please Select Next Driving Licence Date.',
    lastOf: ({ driving_license_expiry }) => dayOf(driving_license_expiry),
    isNotEligible: ({ driving_license_expiry }) => isLaterMonth(driving_license_expiry),
  },
  {
    code: 'driving_licence_check',
    title: 'Driving Licence Check',
    service: codes.DRIVING_LICENCE_CHECK,
    centreType: 'Licence Check Document',
    missing: 'Please Select Next Driving Licence Check Date.',
    lastOf: driver => dayOf(driver.license_check_next_due, driver.initial_license_check_next_due),
    isNotEligible: driver =>
      isLaterMonth(driver.license_check_next_due) || isLaterMonth(driver.initial_license_check_next_due),
    isLastOpen: driver => !dayOf(driver.license_check_next_due, driver.initial_license_check_next_due),
  },
  {
    code: 'rtw_type',
    title: 'RTW',
    service: codes.IMMIGRANT_EXPIRY_DATE,
    centreType: 'RTW Document',
    missing: 'Please Select Next RTW Date or Check No Limit.',
    lastOf: driver => dayOf(driver.immigrant_expiry_date, driver.initial_immigrant_issue_date),
    isNotEligible: driver =>
      isLaterMonth(driver.immigrant_expiry_date) ||
      isLaterMonth(driver.initial_immigrant_expiry_date) ||
      hasNoLimit(driver),
    isLastOpen: driver => !dayOf(driver.immigrant_issue_date, driver.immigrant_expiry_date),
  },
  {
    code: 'tacho_card',
    title: 'Driver Card / Digi Tacho Card',
    service: codes.DRIVER_TACHO_CARD,
    centreType: 'Tacho Card',
    missing: 'Please Select Next Driver Card / Digi Tacho Card Date.',
    lastOf: ({ tacho_expiry, initial_tacho_expiry }) => dayOf(tacho_expiry, initial_tacho_expiry),
    isNotEligible: ({ tacho_expiry }) => isLaterMonth(tacho_expiry),
  },
  {
    code: 'hiab_card',
    title: 'HIAB Card',
    service: codes.HIAB_CARD,
    centreType: 'HIAB Card',
    missing: 'Please select Next HIAB Card date.',
    lastOf: ({ hiab_expiry_mobile, initial_hiab_expiry }) => dayOf(hiab_expiry_mobile, initial_hiab_expiry),
    isNotEligible: ({ hiab_expiry, initial_hiab_expiry }) =>
      isLaterMonth(hiab_expiry) || isLaterMonth(initial_hiab_expiry),
  },
  {
    code: 'mpqc_card',
    title: 'MPQC Card',
    service: codes.MPQC_CARD,
    centreType: 'MPQC Card',
    missing: 'Please select Next MPQC Card date.',
    lastOf: ({ mpqc_expiry_mobile, initial_mpqc_expiry }) => dayOf(mpqc_expiry_mobile, initial_mpqc_expiry),
    isNotEligible: ({ mpqc_expiry }) => isLaterMonth(mpqc_expiry),
  },
];

/**
 * Finds a document by a planner's code, which may be this form's or the back end's. The training cycle has one of its own.
 */
export const documentNamed = (code: Id | undefined) =>
  driverDocuments.find(
    held =>
      held.code === code ||
      held.service === code ||
      (code === codes.CPC_CARD_Cycle_End && held.service === codes.CPC_CARD),
  );

/** The values with which the form opens, taken from the driver's record. */
export function firstDriverForm(document: DriverDocument, driver: DriverRecord): DriverForm {
  const last = document.lastOf(driver);
  const form = { last, next: '', lastCycle: '', nextCycle: '', frequency: '', noLimit: false, file: [] };
  if (document.service === codes.CPC_CARD) return { ...form, lastCycle: dayOf(driver.cpc_cycle_end) };
  if (document.service === codes.DRIVING_LICENCE_CHECK && driver.license_frequency_week)
    return withCheckFrequency(form, String(driver.license_frequency_week));
  return form;
}

/** Sets after how many months the licence is checked again: always at the end of a month. */
export function withCheckFrequency(form: DriverForm, frequency: string): DriverForm {
  const last = readDay(form.last);
  return { ...form, frequency, next: last ? getExpectedDateForMonth(last, Number(frequency)) : '' };
}

/** Sets the last date. A next date that lies before it is cleared. */
export function withLastDay<Form extends Pick<DriverForm, 'last' | 'next'>>(form: Form, last: string): Form {
  const isVoid = form.next && readDay(form.next)! < readDay(last)!;
  return { ...form, last, next: isVoid ? '' : form.next };
}

/** The message about what is missing: first the date, then the file. */
export function missingOf({ missing }: DriverDocument, form: DriverForm): string | undefined {
  if (!form.next && !form.nextCycle && !form.noLimit) return missing;
  return form.file.length ? undefined : 'Please Upload a Document.';
}

export function driverParts({ service }: DriverDocument, driverId: Id, form: DriverForm): FormParts {
  const extras: Record<string, FormParts> = {
    [codes.CPC_CARD]: [
      ['last_cpc_cycle_end', form.lastCycle],
      ['next_cpc_cycle_end', form.nextCycle],
    ],
    [codes.IMMIGRANT_EXPIRY_DATE]: [['no_limit', form.noLimit ? 'on' : '0']],
    [codes.DRIVING_LICENCE_CHECK]: [['license_frequency_week', form.frequency]],
  };
  return [
    ['type', 'document'],
    ['service', service],
    ['driver_id', String(driverId)],
    ['last_expiry', form.last],
    ['next_expiry', form.next],
    ...(extras[service] ?? []),
    ...form.file.map((file): FormParts[number] => ['file', file]),
  ];
}
