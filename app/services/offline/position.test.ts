import type { FormParts } from '@/utils/formParts';

import { withPosition } from './position';

const form: FormParts = [['vehicle_id', '7']];

test.each<[string, Parameters<typeof withPosition>, ReturnType<typeof withPosition>]>([
  [
    'a record',
    [
      { lat: '', long: '' },
      { lat: 0, lng: -1.5 },
    ],
    { lat: 0, long: -1.5 },
  ],
  ['a form', [form, { lat: 53.8, lng: -1.5 }], [['lat', '53.8'], ['long', '-1.5'], ...form]],
  ['a form without a real one', [form, { lat: 0, lng: -1.5 }], form],
])('names the place of %s', (_, [data, position], expected) =>
  expect(withPosition(data, position)).toEqual(expected),
);
