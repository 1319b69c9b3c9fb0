import type { Page } from '@playwright/test';

import { positionEvent } from '../backend/domains/positions';
import { expect, filedOnDevice, signIn, takesPresses, test } from './journey';

const vehicle = (id: number, vehicle_number: string, place: [number, number], changes: object = {}) => ({
  id,
  vehicle_number,
  device_id: 4100 + id,
  flag: 0,
  last_location: { latitude: place[0], longitude: place[1], ...changes },
});
const fleet = [
  vehicle(1, 'AB12CDE', [53.8, -1.5], {
    tacho_driver1_name: 'Demo',
    tacho_driver1_surname: 'Driver',
    tacho_driver1_working_state: 'Drive',
    tacho_fuel_level: 55,
  }),
  vehicle(2, 'CD34EFG', [51.5, -0.1]),
  vehicle(3, 'EF56GHI', [55.9, -3.2]),
];
fleet[0].flag = 1;

/** Pulls the sheet up by its head. */
async function pullSheet(page: Page, up: number) {
  await takesPresses(page);
  const head = (await page.getByText('Assets').boundingBox())!;
  const [x, y] = [head.x + head.width / 2, head.y + head.height / 2];
  await page.mouse.move(x, y);
  await page.mouse.down();
  await page.mouse.move(x, y - up, { steps: 10 });
  await page.mouse.up();
}

test('a manager sees the fleet move, and what is wrong with a vehicle before following it', async ({
  page,
  backEnd,
  standIn,
}) => {
  backEnd.answerNext('GET /api/v2/vehicles', { answer: { status: 200, data: { vehicles: fleet } } });
  backEnd.answerNext('GET /api/vehicle-issues', { answer: { issues: ['MOT due', '', 'Tax due'] } });
  await signIn(page, 'manager');
  await expect(page.getByText('Total 3 Assets')).toBeVisible();

  const lorry = page.getByRole('button', { name: 'AB12CDE, has issues' });
  await expect(lorry).toContainText('Driver .D');
  const at = async () => (await lorry.boundingBox())!.y;
  await expect.poll(async () => (await at()) === (await at())).toBe(true);
  const report = (company_name: string, latitude: number) =>
    standIn.sockets.emit(positionEvent, {
      company_name,
      registration_number: 'AB12CDE',
      latitude: String(latitude),
      longitude: '-1.5',
    });
  const company = standIn.world.companies.find(({ id }) => id === 7)!.name;
  const start = await at();
  report(company, 55);
  report('Beta Haulage', 51);
  await expect.poll(at).toBeLessThan(start - 50);

  await lorry.click();
  const alert = page.getByRole('alertdialog');
  await expect(alert).toContainText('Vehicle Alert (AB12CDE)');
  await expect(alert).toContainText('1. MOT due 2. Unknown issue 3. Tax due');
  const [asked] = await backEnd.expectReceived('GET /api/vehicle-issues');
  expect(asked.query).toEqual({ vehicle_id: '1' });
  await alert.getByText('Live Tracking').click();
  await expect(page.getByText('Reg No')).toBeVisible();
});

test('the list of the fleet comes up with a pull and goes down with another', async ({ page, backEnd }) => {
  backEnd.answerNext('GET /api/v2/vehicles', { answer: { status: 200, data: { vehicles: fleet } } });
  await signIn(page, 'manager');
  const row = page.getByText('Demo Driver');
  await expect(page.getByText('Total 3 Assets')).toBeVisible();
  await expect(row).not.toBeInViewport({ ratio: 1 });

  await pullSheet(page, 450);
  await expect(row).toBeInViewport({ ratio: 1 });
  await expect(page.getByText('55%')).toBeInViewport();
  await pullSheet(page, -450);
  await expect(row).not.toBeInViewport({ ratio: 1 });
});

test('who leaves the home before its map is there finds it on return', async ({ page }) => {
  let letMapCome = () => {};
  const hasLeft = new Promise<void>(resolve => (letMapCome = resolve));
  await page.route(/browserMap/, route => hasLeft.then(() => route.continue()));
  const map = page.waitForResponse(/browserMap/);

  await signIn(page, 'manager');
  await expect(page.getByText(/Total \d+ Assets/)).toBeVisible();
  await page.getByLabel(/^Notifications/).click();
  await expect(page.getByText(/Total \d+ Assets/)).toBeHidden();
  letMapCome();
  await map;
  await page.getByRole('button', { name: 'Back' }).click();
  await expect(page.getByRole('button', { name: /has issues/ }).first()).toBeInViewport();
});

test('after a restart the home asks for everything once, and tells what the company must know', async ({
  page,
  backEnd,
  standIn,
}) => {
  await signIn(page, 'manager');
  await expect(page.getByText(/Total \d+ Assets/)).toBeVisible();
  await backEnd.expectReceived('GET /api/payment/alerts');
  await expect.poll(async () => (await filedOnDevice(page))['root/auth']).toContain('Claire Dobson');

  // The first start may still have something to ask until its page is gone.
  await page.goto('about:blank');
  standIn.control.received.length = 0;
  backEnd.answerNext('GET /api/payment/alerts', { answer: { data: { alert_msg: 'Invoices are late' } } });
  await page.goto('/');
  await expect(page.getByText('Invoices are late')).toBeVisible();
  const asked = standIn.control.received
    .map(({ method, path }) => `${method} ${path}`)
    .filter(line => line.includes('/api/'));
  expect(asked).toContain('GET /api/v2/vehicles');
  expect(asked).toEqual([...new Set(asked)]);
});

test.describe('the greeting', () => {
  test.use({ hasGreetings: true, clockStart: '2025-03-05T07:00:00Z' });

  test('names what must not leave the yard, then the missing torque readings', async ({
    page,
    backEnd,
    standIn,
  }) => {
    // The latest reading is the second one of its vehicle.
    standIn.world.torqueReports.shift();
    backEnd.answerNext('GET /api/V1/driver/list', { answer: { data: [] } });
    backEnd.answerNext('GET /api/dashboard_alerts/v2', {
      answer: { status: 200, data: { fuel_notes: [{ vehicle: 'AB12CDE' }], not_to_go: [] } },
    });
    await signIn(page, 'manager');
    await expect(page.getByText('Fuel Notes')).toBeVisible();
    await page.getByRole('button', { name: 'Ok', exact: true }).click();
    await expect(page.getByRole('heading', { name: 'Second Torque' })).toBeVisible();
    await page.getByRole('button', { name: "I'll add later" }).click();

    // The app stays open overnight, and the alerts wait for new terms.
    standIn.world.accounts.find(({ username }) => username === 'manager')!.termsPending = true;
    await page.evaluate(() => window.dispatchEvent(new Event('pagehide')));
    await page.clock.fastForward('24:00:00');
    await page.evaluate(() => window.dispatchEvent(new Event('pageshow')));
    await page.getByRole('radio', { name: 'I agree with the terms and conditions' }).click();
    await page.getByRole('button', { name: 'Continue' }).click();
    await expect(page.getByText('Fuel Notes')).toBeVisible();
  });
});
