import type { Page } from '@playwright/test';

import { expect, press, signIn, test } from './journey';

const send = (page: Page, data: object) =>
  page.evaluate(
    data => dispatchEvent(new CustomEvent('push-message', { detail: { how: 'arrived', data } })),
    data,
  );

test('a message to an account of this phone shows while the app is in front, and its press opens it once', async ({
  page,
  backEnd,
  standIn,
}) => {
  const { accounts, reports } = standIn.world;
  const driver = accounts.find(({ username }) => username === 'driver')!;
  const report = reports.find(({ family, driverId }) => family === 'check' && driverId === driver.id)!;
  const data = {
    title: 'Report closed',
    body: 'YJ21 KLM',
    type: 'defect_report',
    type_id: String(report.id),
  };
  await signIn(page, 'driver');
  await expect(page.getByText('Slide to Clock in')).toBeVisible();
  await send(page, { title: 'Final written warning', userId: '999' });
  await send(page, { ...data, notification_id: '5', userId: String(driver.id) });
  await expect(page.getByText('Report closed')).toBeVisible();
  await expect(page.getByText('Final written warning')).toBeHidden();
  await page.getByText('Report closed').click();
  await expect(page.getByText('Report closed')).toBeHidden();
  await expect(page.getByText('Driver Defect Detail')).toBeVisible();
  await backEnd.expectReceived('GET /api/update_notification_status');
  await backEnd.expectReceived(`GET /api/v3/driver-defect-reports/${report.id}`);
  await press(page, 'Back');
  await expect(page.getByText('Slide to Clock in')).toBeVisible();
});
