import type { DriverInitialDocuments } from '@/records/documents';

import { readDay } from '../days';
import type { DocumentType } from './documentType';

/** The back end's names of the types. */
export const DriverDriverDocumentType = {
  CPC_CARD: 'cpc_cycle_end',
  CPC_CARD_Cycle_End: 'cpc_cycle_end2',
  MPQC_CARD: 'mpqc_expiry',
  HIAB_CARD: 'hiab_expiry',
  DRIVING_LICENCE: 'driving_license_expiry',
  IMMIGRANT_EXPIRY_DATE: 'immigrant_expiry_date',
  DRIVING_LICENCE_CHECK: 'license_check_next_due',
  DRIVER_TACHO_CARD: 'tacho_expiry',
} as const;

const notKnown = 'N/A';

/** The flag may also be a text, where "0" means off. */
export const hasNoLimit = ({ no_limit }: { no_limit?: boolean | number | string | null }) =>
  Boolean(no_limit) && no_limit !== '0';

/** A right to work without an end may still have a date: that is shown, but never counts as due. */
function rightToWork(initial: DriverInitialDocuments) {
  const due = initial.initial_immigrant_expiry_date;
  const currentDue = initial.immigrant_expiry_date_mobile;
  if (!hasNoLimit(initial)) return { due: due || notKnown, currentDue };
  const isSameDay = due && currentDue && Number(readDay(due)) === Number(readDay(currentDue));
  return { due: isSameDay ? due : 'No Limit' };
}

type DriverType = DocumentType<DriverInitialDocuments>;

/** The names of a driver's type, which are all the same. */
const called = (title: string, service = title) => ({
  value: title,
  title,
  services: service === title ? [title] : [service, title],
});

/** For the back end, qualification card and training cycle are one document. */
const qualification = (title: string, dates: (initial: DriverInitialDocuments) => object): DriverType => ({
  ...called(title),
  key: DriverDriverDocumentType.CPC_CARD,
  firstOf: initial => ({ made: notKnown, files: [initial.initial_cpc_card_image_url], ...dates(initial) }),
});

/** In the order of pickers and cards. */
export const driverTypes: DriverType[] = [
  qualification('CPC Card', initial => ({
    due: initial.initial_dqc_expiry,
    currentDue: initial.dqc_expiry_mobile,
  })),
  qualification('CPC Cycle End', initial => ({
    due: initial.initial_cpc_cycle_end,
    currentDue: initial.cpc_cycle_end_mobile,
  })),
  {
    ...called('MPQC Card'),
    key: DriverDriverDocumentType.MPQC_CARD,
    firstOf: initial => ({
      made: notKnown,
      due: initial.initial_mpqc_expiry,
      currentDue: initial.mpqc_expiry_mobile,
      files: [initial.initial_mpqc_card_image_url],
    }),
  },
  {
    ...called('HIAB Card'),
    key: DriverDriverDocumentType.HIAB_CARD,
    firstOf: initial => ({
      made: notKnown,
      due: initial.initial_hiab_expiry,
      currentDue: initial.hiab_expiry_mobile,
      files: [initial.initial_high_up_card_image_url],
    }),
  },
  {
    ...called('Driving Licence'),
    key: DriverDriverDocumentType.DRIVING_LICENCE,
    firstOf: initial => ({
      made: notKnown,
      due: initial.initial_driving_license_expiry,
      currentDue: initial.driving_license_expiry,
      files: [initial.initial_driving_license_image_url],
    }),
  },
  {
    ...called('RTW Document', 'RTW'),
    key: DriverDriverDocumentType.IMMIGRANT_EXPIRY_DATE,
    firstOf: initial => ({
      made: initial.initial_immigrant_issue_date,
      ...rightToWork(initial),
      files: [initial.initial_immigrant_document_url],
    }),
    referenceOf: initial => initial.initial_immigrant_issue_date,
  },
  {
    ...called('Licence Check Document', 'Licence Check'),
    key: DriverDriverDocumentType.DRIVING_LICENCE_CHECK,
    firstOf: initial => ({
      made: initial.initial_license_check_due,
      due: initial.initial_license_check_next_due,
      currentDue: initial.license_check_next_due,
      files: [initial.initial_license_check_document_url],
    }),
  },
  {
    ...called('Tacho Card'),
    key: DriverDriverDocumentType.DRIVER_TACHO_CARD,
    firstOf: initial => ({
      made: notKnown,
      due: initial.initial_tacho_expiry,
      currentDue: initial.tacho_expiry,
      files: [initial.initial_tacho_card_image_url],
    }),
  },
];
