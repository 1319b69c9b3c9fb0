import { driverIdentityForm, gapsOf } from './identityForm';
import type { Card } from './useCards';

const card = (changes: Partial<Card> = {}): Card => ({
  photos: {},
  isSnapping: false,
  isEditing: false,
  storedPhoto: '/card.png',
  number: 'AB12C34D5',
  expiry: '05-03-2031',
  ...changes,
});
const known = { dl: card(), tc: card(), cpc: card() };

test('what counts as missing', () => {
  expect(gapsOf(known, true)).toEqual([]);
  const halfReplaced = card({ photos: { front: 'new.jpg' } });
  expect(gapsOf({ ...known, dl: halfReplaced }, true)).toEqual(['dlPhotos']);
  const cards = {
    dl: card({ storedPhoto: undefined, snapshot: 'new.jpg', expiry: '05-03-203' }),
    tc: card({ storedPhoto: '', number: '  ' }),
    cpc: card({ expiry: '' }),
  };
  expect(gapsOf(cards, false)).toEqual(['selfie', 'dlDetails', 'tcPhotos', 'tcDetails', 'cpcDetails']);
});

test.each([
  ['AB12C34D567890', 'ro'],
  ['AB12C34D5678901', 'gb'],
])('the licence %s is from "%s"', (number, nation) => {
  const form = Object.fromEntries(driverIdentityForm({ ...known, dl: card({ number }) }, undefined));
  expect(form.driving_license_nation).toBe(nation);
});
