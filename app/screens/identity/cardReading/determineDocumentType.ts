import type { TextBlock } from '@/platform/textRecognition';

import { findMultipleNearMatches } from './nearMatches';

/** Driving licence, driver's tacho card and driver qualification card. */
export type CardKind = 'dl' | 'tc' | 'cpc';
export type CardSide = 'front' | 'back';
export type CardPlace = { kind: CardKind; side: CardSide };

/** Texts printed on each side of British and Romanian cards. If two places fit equally, the first one counts. */
const cardPhrases: (CardPlace & { phrases: string[] })[] = [
  {
    kind: 'cpc',
    side: 'front',
    phrases: [
      'Driver Qualification Card',
      'CERTIFICAT DE PREGATIRE PROFESIONALA A',
      'CONDUCATORULUI AUTO',
      'DRIVER QUALIFICATION CARD',
    ],
  },
  {
    kind: 'cpc',
    side: 'back',
    phrases: [
      'Administrative expiry date',
      'Licence number',
      'Community code and expiry date',
      'Categoria',
      'Codul comunitar si data expirarii',
      'Serial Number',
      'Category',
      'CE',
      'DE',
      'Type of qualification',
      'CPC',
    ],
  },
  {
    kind: 'tc',
    side: 'front',
    phrases: ['Driver Card', 'CARTELA CONDUCATORULUI AUTO DRIVER CARD'],
  },
  {
    kind: 'tc',
    side: 'back',
    phrases: [
      'Please return to:',
      'Driver and Vehicle Licensing Agency',
      'Card Expiry Date',
      'Card start of validity date',
      'Birth date',
      'A se returna/Please return to:',
      'Autoritatea Rutiera Romana',
      'CARTELA CONDUCATORULUI AUTO DRIVER CARD',
    ],
  },
  {
    kind: 'dl',
    side: 'front',
    phrases: ['DRIVING LICENCE', "DRIVER'S LICENCE", 'DRIVING LICENSE', 'PERMIS DE CONDUCERE', 'ROMANIA'],
  },
  { kind: 'dl', side: 'back', phrases: ['fkq', 'A', 'AM', 'A1', 'A2', 'fkpq'] },
];

/** Which side of which card a photo shows, by its text. If that doesn't tell, the given place counts. */
export function determineDocumentType(blocks: TextBlock[], place: CardPlace): CardPlace {
  const [best] = cardPhrases
    .map(({ phrases, ...candidate }) => {
      const { matches } = findMultipleNearMatches(blocks, phrases);
      const totalSimilarity = matches.reduce((sum, { similarity }) => sum + similarity, 0);
      return { candidate, matchCount: matches.length, totalSimilarity };
    })
    .filter(({ matchCount }) => matchCount > 0)
    .sort((a, b) => b.matchCount - a.matchCount || b.totalSimilarity - a.totalSimilarity);
  return best?.candidate ?? place;
}
