import { refusePeriod, tripHistoryPage } from './period';

const at = (day: number, hours: number, minutes = 0, seconds = 0) =>
  new Date(2025, 2, day, hours, minutes, seconds);

test.each([
  ['seven days to the minute', at(1, 8), at(8, 8, 0, 59), undefined],
  ['a minute more', at(1, 8), at(8, 8, 1), 'Selected range should not more then 7 days'],
  ['seven days over the change of the clocks', at(25, 8), new Date(2025, 3, 1, 8), undefined],
  ['one minute, picked in the wrong order', at(1, 8, 0, 40), at(1, 8, 0, 10), undefined],
  ['no end yet', at(1, 8), undefined, undefined],
])('%s', (_, from, to, refusal) => expect(refusePeriod({ from, to }, 'to')).toBe(refusal));

test.each([
  ['from', 'From date and time should not be greater than To date and time.'],
  ['to', 'To date and time should not be less than from date and time.'],
] as const)('an order that %s has turned round', (changed, refusal) =>
  expect(refusePeriod({ from: at(2, 8), to: at(1, 8) }, changed)).toBe(refusal),
);

test('the page of a vehicle and a period', () =>
  expect(tripHistoryPage('4/2', at(1, 8), at(7, 17, 30))).toMatch(
    /\/pellundTripHistoryWebview\/4%2F2\/2025-03-01\/2025-03-07\/08:00:00\/17:30:00$/,
  ));
