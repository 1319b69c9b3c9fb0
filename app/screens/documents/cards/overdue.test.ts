import { readDay, showDay } from '../days';
import { isFirstOverdue, isLaterOverdue } from './overdue';

beforeEach(() => jest.useFakeTimers({ now: new Date('2025-06-10T06:00:00Z') }));
afterEach(() => jest.useRealTimers());

test.each([
  ['2025-07-01', '01-Jul-2025'],
  ['01/07/2025', '01-Jul-2025'],
  ['01-07-2025', '01-Jul-2025'],
  ['2025/07/01', '01-Jul-2025'],
  ['01-Jul-2025', '01-Jul-2025'],
  // In London, half past midnight of the next day.
  ['2025-06-30T23:30:00.000000Z', '01-Jul-2025'],
  ['2025-06-30 23:00:00', '01-Jul-2025'],
  ['1/7/2025', ''],
  ['No Limit', 'No Limit'],
  [null, ''],
])('shows %p as "%s"', (text, shown) => expect(showDay(text)).toBe(shown));

const [yesterday, today, tomorrow] = ['2025-06-09', '10/06/2025', '11-Jun-2025'];

test.each<[string, due: string, currentDue: string | undefined, judgesAlone: boolean, isOverdue: boolean]>([
  ['due today, in whatever form', today, '2025-06-10', false, true],
  ['due tomorrow', tomorrow, tomorrow, false, false],
  ['renewed since', yesterday, '2025-12-01', true, false],
  ['nothing else known, a vehicle’s', yesterday, undefined, true, true],
  ['nothing else known, a driver’s', yesterday, undefined, false, false],
  ['what counts now can’t be read', yesterday, 'soon', true, false],
])('a first document, %s', (_, due, currentDue, judgesAlone, isOverdue) =>
  expect(isFirstOverdue({ due, currentDue, files: [] }, judgesAlone)).toBe(isOverdue),
);

test.each<[string, due: string, reference: string | undefined, mayHoldLonger: boolean, isOverdue: boolean]>([
  ['on the date that counts', yesterday, '09-Jun-2025', false, true],
  ['after it, a vehicle’s', today, yesterday, false, false],
  ['after it, a trailer’s', today, yesterday, true, true],
  ['before it', yesterday, today, true, false],
  ['not yet', tomorrow, tomorrow, true, false],
  ['nothing counts', yesterday, undefined, true, false],
])('a later document due %s', (_, due, reference, mayHoldLonger, isOverdue) =>
  expect(isLaterOverdue(due, reference, mayHoldLonger)).toBe(isOverdue),
);

test('a day is one of the device, whatever the time zone of the back end', () =>
  expect(readDay('2025-06-10')).toEqual(new Date(2025, 5, 10)));
