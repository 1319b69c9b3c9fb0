import { PdfBox } from '@/components/media/PdfBox';
import { ThemedText } from '@/components/text/ThemedText';
import type { DriverInfringement, PushedType } from '@/records/infringements';

import { OffenceList } from './OffenceList';

type Case = {
  pushedType?: PushedType;
  /** Address of the letter with which the case began. */
  infringementLetter?: string | null;
};

/** Stands above the letter: the document of a manual case, whose offences aren't listed. */
export const CaseDocument = ({ pushedType, infringementLetter }: Case) =>
  pushedType === 'manual' && infringementLetter ? <PdfBox uri={infringementLetter} /> : null;

/** Stands within the letter: the list of offences, if there is one. */
export function CaseOffences({
  pushedType,
  infringementLetter,
  offences,
}: Case & { offences?: DriverInfringement[] | null }) {
  if (pushedType === 'tacho') return <OffenceList offences={offences ?? []} />;
  return infringementLetter ? <ThemedText>The infringements in the document above.</ThemedText> : null;
}
