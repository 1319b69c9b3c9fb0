import type { Page } from '@playwright/test';

import type { OfflineRequest } from '../app/records/offlineRequest';
import { chooseFiles, expect, filedOnDevice, press, signIn, test } from './journey';

const check = (vehicle_id: number) => ({ vehicle_id, form_id: 1, questions: [{ action: 'yes' }] });
const torque = { vehicle_id: 1, wheel_plan_id: 2, vehicle_torque_data: [{ torque_reading: 600 }] };
const report = (id: string, userId: number, url: string, formName: string, data: object) =>
  ({ id, userId, method: 'POST', url, formName, data, vehicle: `${id} REG` }) as OfflineRequest;

const reports = [
  report('A1', 11, '/save-report-v2', 'Vehicle Start Checks', check(1)),
  report('B2', 11, '/save-torque', 'Torque Report', torque),
  report('C3', 12, '/save-torque', 'Of a colleague', torque),
  report('D4', 11, '/save-report-v2', 'Trailer Checks', check(2)),
];

/** Leaves reports on the device, as a driver's last run of the app would, and closes the app. */
async function leaveWaiting(page: Page, offlineRequests: OfflineRequest[]) {
  await signIn(page, 'driver');
  await expect(page.getByText('Slide to Clock in')).toBeVisible();
  await expect.poll(async () => (await filedOnDevice(page))['root/auth']).toContain('Tom Hartley');
  await page.goto('/reachable');
  const { 'root/app': app } = await filedOnDevice(page);
  await page.evaluate(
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
    JSON.stringify({ ...JSON.parse(app), offlineRequests }),
  );
}

/** Runs in the page: the driver opens the app and puts it away, again and again, while it is still starting. */
const leaveWhileStarting = () => {
  const leaving = setInterval(() => {
    window.dispatchEvent(new Event('pagehide'));
    window.dispatchEvent(new Event('pageshow'));
  }, 1);
  setTimeout(() => clearInterval(leaving), 2000);
};

test('what waits for the network goes out once, in turn; what is refused is said and stays', async ({
  page,
  backEnd,
  network,
}) => {
  await leaveWaiting(page, reports);

  await network.off();
  await page.addInitScript(leaveWhileStarting);
  await page.goto('/');
  await expect(page.getByText('Network Error')).toBeVisible();
  // The first of them was tried at the start. Until it is known that nothing went out, it would be looked for.
  await expect.poll(async () => (await filedOnDevice(page))['root/app']).toContain('"isBeingFiled":false');
  await page.reload();
  await expect(page.getByText('Network Error')).toBeVisible();
  await press(page, 'Menu');
  await press(page, 'Offline Reports Requests 3');
  const refused = page.getByText('Refused: The odometer reading is lower than the last one.');
  await expect(page.getByText(/^(Defect Report|Offline Request) /)).toHaveText([
    'Defect Report A1 REG',
    'Offline Request B2 REG',
    'Defect Report D4 REG',
  ]);
  await expect(page.getByText('Waiting')).toHaveCount(3);

  backEnd.answerNext('POST /api/save-report-v2', { answer: '', times: 'always' });
  backEnd.answerNext('POST /api/save-torque', {
    status: 422,
    answer: { message: 'The odometer reading is lower than the last one.' },
    times: 'always',
  });
  await network.on();
  const notice = page.getByText('Torque Report (B2 REG): The odometer reading is lower than the last one.');
  await expect(notice).toBeVisible();
  await press(page, 'OK');
  await expect(refused).toBeVisible();
  await expect(page.getByText('Waiting')).toHaveCount(0);

  for (let tries = 0; tries < 2; tries++) {
    await network.off();
    await expect(page.getByText('Network Error')).toBeVisible();
    const answered = page.waitForResponse('**/api/save-torque');
    await network.on();
    await answered;
  }
  await expect(refused).toBeVisible();
  await expect(notice).toBeHidden();
  const order = backEnd.received('POST /api/save-*').map(({ body }) => body);
  expect(order).toEqual([check(1), torque, check(2), torque, torque]);
});

test('reports whose answers were lost on the way are sent once', async ({
  page,
  backEnd,
  network,
  standIn,
}) => {
  const questions = [{ action: 'n/a' }, { action: 'no', description: 'Cut in sidewall' }];
  const defect = [
    ['vehicle_id', '1'],
    ['question[0]', 'Horn'],
    ['answer[0]', 'Silent'],
  ];
  const readings = {
    ...torque,
    odometer_reading: '121000',
    vehicle_torque_data: [{ wheel_plan_setup_id: 201, torque_reading: 580.5 }],
  };
  const waiting = [
    report('A1', 11, '/save-report-v2', 'Vehicle Start Checks', { ...check(1), questions }),
    report('B2', 11, '/instant-save-report', 'Instant Defect Report', defect),
    report('C3', 11, '/save-torque', 'Torque Report', readings),
  ];
  const vehicle = standIn.world.vehicles.find(({ id }) => id === 1)!.registration;
  await leaveWaiting(
    page,
    waiting.map(held => ({ ...held, vehicle })),
  );

  await page.route('**/api/*save-*', async route => {
    await route.fetch();
    await route.abort();
  });
  await page.goto('/');
  await expect(async () => {
    await network.off();
    await expect(page.getByText('Network Error')).toBeVisible();
    await network.on();
    await expect(page.getByText('Network Error')).toBeHidden();
    expect((await filedOnDevice(page))['root/app']).toContain('"offlineRequests":[]');
  }).toPass();
  expect(backEnd.received('POST /api/*save-*').map(({ path }) => path)).toEqual(
    waiting.map(({ url }) => `/api${url}`),
  );
});

test.describe('on a clock that can be moved', () => {
  test.use({ clockStart: '2025-03-05T06:00:00Z' });

  test('a report arrives once though the signal broke while it was filed, and so does the next that says the same', async ({
    page,
    backEnd,
    network,
    standIn: { app, origin, world },
  }) => {
    const saving = 'POST /api/instant-save-report';
    const reportHorn = async () => {
      for (const step of ['Instant Checks', 'YJ21 KLM', 'Next', 'Next', 'Add defect', 'Select Question'])
        await press(page, step);
      await press(page, /^Horn/);
      await page.getByPlaceholder('Comment').fill('Silent\nsince today');
      await chooseFiles(page, 'Pick Image');
      await expect(page.getByRole('dialog').locator('img').last()).toBeVisible();
      await press(page, 'Save');
      await expect(page.getByPlaceholder('Comment')).toBeHidden();
      await press(page, 'Save');
      await press(page, 'Ok');
    };
    const expectSubmitted = async () => {
      await expect(page.getByText('Instant Driving Report Submitted Successfully.')).toBeVisible();
      await press(page, 'OK');
      await expect(page.getByRole('slider', { name: 'Slide to Clock in' })).toBeVisible();
    };
    const expectNoneLeft = () =>
      expect.poll(async () => (await filedOnDevice(page))['root/app']).toContain('"offlineRequests":[]');
    const photosThere = () =>
      world.reports.flatMap(({ lines }) =>
        lines.filter(({ note, picture }) => /^Silent/.test(note) && picture),
      );

    await signIn(page, 'driver');
    const file = backEnd.holdNext(saving);
    await reportHorn();
    await backEnd.expectReceived(saving);
    await network.off();
    // Otherwise the browser would repeat the request by itself.
    app.server.close();
    app.server.closeAllConnections();
    await expectSubmitted();
    await new Promise<void>(done => app.server.listen(Number(new URL(origin).port), '127.0.0.1', done));
    await network.on();
    await backEnd.expectReceived('GET /api/instant-driver-defect-reports');
    expect(photosThere()).toHaveLength(0);
    file();
    await expect.poll(photosThere).toHaveLength(1);
    await page.clock.fastForward(15_000);
    await expectNoneLeft();
    expect(backEnd.received(saving)).toHaveLength(1);

    await page.route('**/api/instant-save-report', route => route.abort(), { times: 1 });
    await reportHorn();
    await expectSubmitted();
    expect(photosThere()).toHaveLength(1);
    await network.off();
    await expect(page.getByText('Network Error')).toBeVisible();
    await network.on();
    await expectNoneLeft();
    expect(photosThere()).toHaveLength(2);
  });
});
