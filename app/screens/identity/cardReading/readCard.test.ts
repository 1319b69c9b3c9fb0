import type { CardPlace } from './determineDocumentType';
import { readCard } from './readCard';

const expiry = '4b. 05.03.2031';

test.each<[CardPlace, boolean, string, object]>([
  [{ kind: 'dl', side: 'front' }, false, expiry, { c_no: '', expiry: '05-03-2031' }],
  [{ kind: 'dl', side: 'front' }, false, 'DVLA', {}],
  [{ kind: 'dl', side: 'back' }, false, expiry, {}],
  [{ kind: 'tc', side: 'back' }, true, expiry, { expiry: '05-03-2031' }],
  [{ kind: 'cpc', side: 'front' }, false, expiry, { expiry: '05-03-2031' }],
  [{ kind: 'cpc', side: 'front' }, true, '5b. A1B2C3D4', { c_no: 'A1B2C3D4', expiry: '' }],
  [{ kind: 'cpc', side: 'back' }, false, 'AB12C345', { c_no: 'AB12C345' }],
])('%j, with its front there: %s, reads "%s" as %j', (place, hasFront, text, changes) => {
  expect(readCard(place, [{ text }], hasFront)).toStrictEqual(changes);
});
