import { keyValueStorage } from '@/platform/keyValueStorage';
import { readAlertHistory, writeAlertHistory } from '@/store/alertHistory';
import { setActiveUserData } from '@/store/slices/authSlice';
import { store } from '@/store/store';

import { account } from '../testing/accounts';
import {
  checkCompanyCardExpiry,
  daysRemaining,
  dueCards,
  markTachoModalAsShown,
  wasTachoModalShownToday,
} from '.';

const now = new Date('2025-03-05T06:10:00Z');
beforeEach(() => jest.useFakeTimers({ now }));
afterEach(() => jest.useRealTimers());

test.each<[string | undefined, number, string]>([
  ['05-03-2025', 0, 'Your company card will expire today! Expiry date: 05/03/2025'],
  ['2025-03-06', 1, 'Your company card will expire in 1 day! Expiry date: 06/03/2025'],
  ['07/03/2025', 2, 'Your company card will expire in 2 days! Expiry date: 07/03/2025'],
  // The clocks change between today and the day of expiry.
  ['2025/04/04', 30, 'Your company card will expire in 30 days! Expiry date: 04/04/2025'],
  ['05-04-2025', 31, ''],
  ['04-03-2025', 0, ''],
  ['05.03.2025', 0, ''],
  ['31-02-2025', 0, ''],
  ['', 0, ''],
  [undefined, 0, ''],
])('a company card valid till %j', (validTill, daysUntilExpiry, message) => {
  expect(checkCompanyCardExpiry(validTill)).toEqual({
    shouldShowModal: message !== '',
    daysUntilExpiry,
    message,
  });
});

const day = 86400;

test.each([
  [10, 1, true],
  [-10, 0, true],
  [-day, -1, false],
  [30 * day, 30, true],
  [30 * day + 1, 31, false],
])('a driver card that expires in %d seconds', (seconds, days, isDue) => {
  const card = { id: 1, cardNumber: 'DB1', cardExpiryDate: now.getTime() / 1000 + seconds };
  expect(daysRemaining(card) + 0).toBe(days);
  expect(dueCards([card])).toEqual(isDue ? [card] : []);
});

describe('the pop-up of driver cards', () => {
  const isActive = (id: number) => store.dispatch(setActiveUserData(account(id)));

  test('shows once a day to each user', async () => {
    isActive(11);
    await keyValueStorage.setItem('tachoModalLastShown', 'not JSON');
    expect(await wasTachoModalShownToday()).toBe(false);
    await markTachoModalAsShown();
    expect(await wasTachoModalShownToday()).toBe(true);
    isActive(12);
    expect(await wasTachoModalShownToday()).toBe(false);
    isActive(11);
    jest.setSystemTime(new Date('2025-03-06T00:00:00Z'));
    expect(await wasTachoModalShownToday()).toBe(false);
    await markTachoModalAsShown();
    expect(await readAlertHistory()).toMatchObject([{ userId: 11, date: 'Thu Mar 06 2025' }]);
  });

  test('forgets what is older than a week, and all but the last hundred users', async () => {
    isActive(1000);
    const entry = (userId: number, daysAgo: number) => {
      const shown = new Date(now.getTime() - daysAgo * day * 1000);
      return { userId, date: shown.toDateString(), timestamp: shown.getTime() };
    };
    const recent = Array.from({ length: 100 }, (_, i) => entry(i + 3, 6));
    await writeAlertHistory([entry(1, 8), entry(2, 7), ...recent]);
    await markTachoModalAsShown();
    const users = (await readAlertHistory()).map(({ userId }) => userId);
    expect([users.length, users[0], users.at(-1)]).toEqual([100, 4, 1000]);
  });
});
