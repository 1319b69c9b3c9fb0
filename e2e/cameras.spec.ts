import type { Page } from '@playwright/test';

import { expect, openMenu, press, signIn, takesPresses, test } from './journey';

/** Opens a vehicle's cameras from the list below the map. */
async function openCameras(page: Page) {
  await signIn(page, 'manager');
  await expect(page.getByText(/Total \d+ Assets/)).toBeVisible();
  await takesPresses(page);
  const head = (await page.getByText('Assets').first().boundingBox())!;
  await page.mouse.move(head.x + head.width / 2, head.y + head.height / 2);
  await page.mouse.down();
  await page.mouse.move(head.x + head.width / 2, head.y - 400, { steps: 10 });
  await page.mouse.up();
  await press(page, 'Video monitoring of YJ21 KLM');
}

test('the cameras of a vehicle are watched, by another way where one fails', async ({ page, backEnd }) => {
  backEnd.answerNext('POST /StandardApiAction_getDeviceOlStatus.action', { answer: { onlines: [] } });
  backEnd.answerNext('GET /hls/1_*', { drop: true, times: 'always' });
  await openCameras(page);
  await expect(page.getByRole('alertdialog')).toContainText('Vehicle Device Is Not Online');
  await press(page, 'OK');
  const [asked] = await backEnd.expectReceived('POST /StandardApiAction_getDeviceByVehicle.action');
  expect(asked.query).toEqual({ jsession: 'demo-session', vehiIdno: 'YJ21 KLM' });
  await expect(page.getByRole('button', { name: /^Channel/ })).toHaveCount(2);

  await press(page, 'Channel 0');
  await expect(page.getByRole('button', { name: 'Stream 3', pressed: true })).toBeVisible();
  await press(page, 'Back');
  await expect(page.getByText('(YJ21 KLM) Channels')).toBeVisible();
});

test('without the video server the manager is back home, and knows why', async ({ page, backEnd }) => {
  backEnd.answerNext('POST /StandardApiAction_login.action', { drop: true, times: 'always' });
  await openCameras(page);
  await expect(page.getByRole('alertdialog')).toContainText('Failed');
  await press(page, 'OK');
  await expect(page.getByText(/Total \d+ Assets/)).toBeVisible();
});

test('a vehicle that has left the fleet leaves the list of cameras', async ({ page, backEnd }) => {
  await signIn(page, 'client');
  await expect(page.getByText(/Total \d+ Assets/)).toBeVisible();
  const vehicles = [{ id: 901, vehicle_number: 'NEW1', device_id: '7' }];
  const answer = backEnd.holdNext('GET /api/v2/vehicles', { answer: { status: 200, data: { vehicles } } });
  await openMenu(page, 'Traffic', 'Video Monitoring');
  await expect(page.getByRole('button', { name: /YJ21 KLM/ })).toBeVisible();
  answer();
  await expect(page.getByRole('button', { name: /NEW1/ })).toBeVisible();
  await expect(page.getByRole('button', { name: /YJ21 KLM/ })).toBeHidden();
});
