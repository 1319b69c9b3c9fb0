import type { Page } from '@playwright/test';

import { dayAt, write } from '../backend/core/clock';
import { expect, pickDay, signIn, test } from './journey';

const trips = 'POST /api/V1/gps/list_by_vehicle';
const points = (count: number) => ({
  answer: { data: { data: Array.from({ length: count }, () => ({ dateTime: '2025-03-04 14:05:09' })) } },
});

async function openFromList(page: Page) {
  await signIn(page, 'manager');
  await expect(page.getByText(/Total \d+ Assets/)).toBeVisible();
  await page.getByRole('button', { name: 'Pull the sheet up' }).click();
  await page.getByRole('button', { name: /YJ21 KLM Tom Hartley/ }).click();
  await expect(page.getByText('Driver Stats (Estimated)')).toBeAttached();
  await page.getByRole('button', { name: 'Pull the sheet up' }).click();
}

test('a manager looks up where a vehicle was yesterday, page by page', async ({ page, backEnd, standIn }) => {
  const day = (shift: number, pattern: 'day' | 'shown') => write(dayAt(standIn.world.clock, shift), pattern);
  [points(20), points(3)].forEach(answer => backEnd.answerNext(trips, answer));
  await openFromList(page);
  expect(backEnd.received(trips)).toEqual([]);

  await pickDay(page, 'Day', day(-1, 'day'));
  await expect(page.getByText('Total Records: 20')).toBeVisible();
  await expect(page.getByText('Driver Stats (Estimated)')).toBeHidden();
  const [first] = await backEnd.expectReceived(trips);
  expect(first.body).toEqual({
    registration_number: 'YJ21 KLM',
    start_date: day(-1, 'day'),
    end_date: day(-1, 'day'),
    start_time: '00:00',
    end_time: '23:59',
    page: 1,
    per_page: 20,
  });

  await page.getByText('04-Mar-2025 14:05:09').first().hover();
  await page.mouse.wheel(0, 3000);
  await expect(page.getByText('Total Records: 23')).toBeVisible();
  await page.mouse.wheel(0, 3000);
  await expect(page.getByText('04-Mar-2025 14:05:09').last()).toBeInViewport();
  const [, second] = await backEnd.expectReceived(trips, 2);
  expect(second.body).toMatchObject({ start_date: day(-1, 'day'), page: 2 });

  backEnd.answerNext(trips, points(0));
  await pickDay(page, 'Day', day(-2, 'day'));
  await expect(page.getByText(`No trip history data available for ${day(-2, 'shown')}`)).toBeVisible();

  await page.getByRole('button', { name: 'Back' }).click();
  await expect(page.getByRole('button', { name: /YJ21 KLM Tom Hartley/ })).toBeInViewport({ ratio: 1 });
});
