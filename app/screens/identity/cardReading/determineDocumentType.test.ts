import { determineDocumentType, type CardPlace } from './determineDocumentType';

const tapped: CardPlace = { kind: 'dl', side: 'front' };

test.each<[string[], CardPlace]>([
  [[], tapped],
  [['Something else'], tapped],
  [['Please return to:', 'Driver and Vehicle Licensing Agency'], { kind: 'tc', side: 'back' }],
  [['DR1VER QUALIFICATION CARD'], { kind: 'cpc', side: 'front' }],
  // Each place has one match: the clearer one counts, and if they are equal, the first place.
  [['DR1VING LICENCE', 'AM'], { kind: 'dl', side: 'front' }],
  [['CPC', 'AM'], { kind: 'cpc', side: 'back' }],
])('%j lands on %j', (texts, place) => {
  expect(
    determineDocumentType(
      texts.map(text => ({ text })),
      tapped,
    ),
  ).toEqual(place);
});
