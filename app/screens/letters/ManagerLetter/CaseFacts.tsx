import { PdfBox } from '@/components/media/PdfBox';
import type { DriverInfringement, PushedType } from '@/records/infringements';

import { OffenceList } from './OffenceList';

type Case = {
  pushedType?: PushedType;
  /** Address of the letter that the case began with. */
  infringementLetter?: string | null;
};

/** Above the letter: what was written by hand has its offences in the document alone. */
export const CaseDocument = ({ pushedType, infringementLetter }: Case) =>
  pushedType === 'manual' && infringementLetter ? <PdfBox uri={infringementLetter} /> : null;

/** Within the letter, where the offences are known one by one. */
export const CaseOffences = ({ pushedType, offences = [] }: Case & { offences?: DriverInfringement[] }) =>
  pushedType === 'tacho' ? <OffenceList offences={offences} /> : null;
