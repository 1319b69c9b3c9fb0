import { convertToDDMMYYYY, parseDateOfBirth } from './cardDates';

test.each([
  ['2031-03-05', '05-03-2031'],
  ['05/03/2031', '05-03-2031'],
  ['05-03-2031', '05-03-2031'],
  // Midnight in London, in summer.
  ['2031-07-04T23:00:00.000000Z', '05-07-2031'],
  ['05.03.2031', ''],
  ['2031-02-30', ''],
  ['Tuesday', ''],
  [undefined, ''],
])('a stored %s is held as "%s"', (stored, held) => {
  expect(convertToDDMMYYYY(stored)).toBe(held);
});

test.each(['05-03-203', '5-3-2031', '05-13-2031', '31-04-2031', ' ', undefined])(
  'the expiry %j is no date',
  text => {
    expect(parseDateOfBirth(text)).toBeUndefined();
  },
);
