import type { TextBlock } from '@/platform/textRecognition';

import {
  extractCPCCardInfoForExpiry,
  extractDrivingLicenseInfo,
  extractLicenseNumberInfo,
  extractTachoCardInfo,
  type CardInfo,
} from './cardInfo';
import type { CardKind, CardPlace, CardSide } from './determineDocumentType';

const extractors: Record<CardKind, Record<CardSide, (blocks: TextBlock[]) => CardInfo>> = {
  dl: { front: extractDrivingLicenseInfo, back: extractDrivingLicenseInfo },
  tc: { front: extractTachoCardInfo, back: extractTachoCardInfo },
  cpc: { front: extractCPCCardInfoForExpiry, back: extractLicenseNumberInfo },
};

/**
 * The details that a photo changes. A front replaces all of them, so that no date of an older card stays; a back adds to
 * them. Only the qualification card has its number on the back.
 */
export function readCard({ kind, side }: CardPlace, blocks: TextBlock[], hasFront: boolean): CardInfo {
  const found = extractors[kind][side](blocks);
  if (side === 'back') return hasFront || kind === 'cpc' ? found : {};
  if (!found.c_no && !found.expiry) return {};
  return kind === 'cpc' ? { expiry: '', ...found } : { c_no: '', expiry: '', ...found };
}
