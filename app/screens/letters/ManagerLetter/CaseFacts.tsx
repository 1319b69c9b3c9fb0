import { PdfBox } from '@/components/media/PdfBox';
import { ThemedText } from '@/components/text/ThemedText';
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

/** Within the letter: the offences one by one, where they are known. */
export function CaseOffences({
  pushedType,
  infringementLetter,
  offences,
}: Case & { offences?: DriverInfringement[] | null }) {
  if (pushedType === 'tacho') return <OffenceList offences={offences ?? []} />;
  return infringementLetter ? <ThemedText>The infringements in the document above.</ThemedText> : null;
}
