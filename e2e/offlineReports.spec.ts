import type { Page } from '@playwright/test';

import type { OfflineRequest } from '../app/records/offlineRequest';
import { expect, filedOnDevice, press, signIn, test } from './journey';

const check = { vehicle_id: 1, form_id: 1, questions: [{ action: 'yes' }] };
const torque = { vehicle_id: 1, wheel_plan_id: 2, vehicle_torque_data: [{ torque_reading: 600 }] };
const report = (id: string, userId: number, url: string, formName: string, data: object) =>
  ({ id, userId, method: 'POST', url, formName, data }) as OfflineRequest;

const reports = [
  report('a', 11, '/save-report-v2', 'Lorry Start Checks', check),
  report('b', 11, '/save-torque', 'Torque Report', torque),
  report('c', 12, '/save-torque', 'Of a colleague', torque),
];

/** Files reports on the device as the last run would have left them. Open on a page without the app. */
const fileQueue = (page: Page, app: object) =>
  page.evaluate(
    record =>
      new Promise<void>((resolve, reject) => {
        const opening = indexedDB.open('drovik');
        opening.onerror = () => reject(opening.error);
        opening.onsuccess = () => {
          const change = opening.result.transaction('records', 'readwrite');
          change.objectStore('records').put(record, 'root/app');
          change.oncomplete = () => {
            opening.result.close();
            resolve();
          };
        };
      }),
    JSON.stringify(app),
  );

test('what waits for the network goes out once when it is back; what is refused stays in sight', async ({
  page,
  backEnd,
  network,
}) => {
  await signIn(page, 'driver');
  await expect(page.getByText('Slide to Clock in')).toBeVisible();
  await expect.poll(async () => (await filedOnDevice(page))['root/auth']).toContain('Tom Hartley');
  await page.goto('/reachable');
  const { 'root/app': app } = await filedOnDevice(page);
  await fileQueue(page, { ...JSON.parse(app), offlineRequests: reports });

  await network.off();
  await page.goto('/');
  await expect(page.getByText('Network Error')).toBeVisible();
  await press(page, 'Menu');
  await press(page, 'Offline Reports Requests');
  const checkRow = page.getByText('Type: Lorry Start Checks');
  const torqueRow = page.getByText('Type: Torque Report');
  await expect(page.getByText('Defect Report (In Queue)')).toBeVisible();
  await expect(checkRow).toBeVisible();
  await expect(page.getByText('Offline Request (In Queue)')).toBeVisible();
  await expect(torqueRow).toBeVisible();
  await expect(page.getByText('Of a colleague')).toBeHidden();

  backEnd.answerNext('POST /api/save-torque', { status: 422, answer: { message: 'Unknown vehicle' } });
  await network.on();
  await expect(checkRow).toBeHidden();
  await backEnd.expectReceived('POST /api/save-torque');
  await expect(torqueRow).toBeVisible();

  await network.off();
  await expect(page.getByText('Network Error')).toBeVisible();
  await network.on();
  await expect(page.getByText('No Data Found')).toBeVisible();
  const bodies = (requests: { body?: unknown }[]) => requests.map(({ body }) => body);
  expect(bodies(await backEnd.expectReceived('POST /api/save-report-v2'))).toEqual([check]);
  expect(bodies(await backEnd.expectReceived('POST /api/save-torque', 2))).toEqual([torque, torque]);
});
