import type { Page } from '@playwright/test';

import { expect, filedOnDevice, logIn, press, signIn, test } from './journey';

test.use({ clockStart: '2025-03-05T09:00:00Z' });

/** The demo's first lorry, at 120500 km: two axles with single tyres, the first of which steers, and one with twins. */
const lorry = 'YJ21 KLM';

async function readWheel(page: Page, wheel: RegExp, torque: string) {
  await press(page, wheel);
  await page.getByLabel('Enter Torque Readings').fill(torque);
  await press(page, 'Next');
}

async function save(page: Page, odometer: string) {
  await page.getByLabel('Odometer Reading').fill(odometer);
  await press(page, 'Save');
  await press(page, 'Ok');
}

const openLorry = async (page: Page) => {
  for (const name of ['Torque Register', 'Vehicle', lorry]) await press(page, name);
};

const reading = (torque_reading: number, wheel_plan_setup_id: number) => ({
  diameter: null,
  height: null,
  is_tyre_changed: false,
  load_rating: null,
  speed_rating: null,
  torque_reading,
  wheel_plan_setup_id,
  width: null,
});

test('the nuts of a lorry are read, and again half an hour later', async ({ page, backEnd, standIn }) => {
  const { id, planId } = standIn.world.vehicles.find(({ registration }) => registration === lorry)!;
  const [frontLeft, frontRight] = [planId * 100 + 1, planId * 100 + 2];

  await signIn(page, 'driver');
  await openLorry(page);
  await readWheel(page, /^Axle 1, left/, '99');
  await expect(page.getByText('Torque readings cannot be less then 100 Nm')).toBeVisible();
  await press(page, 'OK');
  await page.getByLabel('Enter Torque Readings').fill('600');
  await press(page, 'Next');
  await readWheel(page, /^Axle 1, right/, '580,5');
  await expect(page.getByText('T: 580.5')).toBeVisible();

  const saving = 'POST /api/save-torque';
  backEnd.answerNext(saving, {
    status: 400,
    answer: { status: 400, message: 'The vehicle is off the road' },
  });
  await save(page, '121000');
  await expect(page.getByText('The vehicle is off the road')).toBeVisible();
  await press(page, 'OK');
  await save(page, '121000');
  await expect(page.getByText('Report Submitted')).toBeVisible();
  await expect(page.getByRole('slider')).toBeVisible();
  const [, first] = await backEnd.expectReceived(saving, 2);
  expect(first.body).toEqual({
    have_trailer: false,
    odometer_reading: '121000',
    parent_id: null,
    trailer_no: null,
    trailer_torque_data: [],
    vehicle_id: String(id),
    wheel_plan_id: planId,
    vehicle_torque_data: [reading(600, frontLeft), reading(580.5, frontRight)],
  });

  await openLorry(page);
  await expect(page.getByText(/last torque time is less than 30 minutes/)).toBeVisible();
  await press(page, 'OK');
  for (const name of ['Back', 'Back', 'Menu', 'Reports', 'Torque Register Reports', 'Vehicle'])
    await press(page, name);
  await expect(page.getByRole('button', { name: /^Wait (29|30) minutes$/ })).toBeDisabled();

  await page.clock.fastForward('31:00');
  await press(page, 'Next Torque');
  await press(page, /^Axle 2, left/);
  await expect(page.getByText('Not allowed in second torque reading')).toBeVisible();
  await press(page, /^Axle 1, left/);
  await expect(page.getByLabel('Enter Torque Readings')).toHaveValue('600');
  await press(page, 'Next');
  await readWheel(page, /^Axle 1, right/, '600');
  await save(page, '121020');
  const [, , second] = await backEnd.expectReceived(saving, 3);
  expect(second.body).toMatchObject({
    parent_id: standIn.world.torqueReports.find(({ readings }) => readings[1].torque_reading === 580.5)!.id,
    odometer_reading: '121020',
    vehicle_torque_data: [reading(600, frontLeft), reading(600, frontRight)],
  });
});

test('a reading outlives a restart and a refused token, shows to its driver alone, and ends when he is through with it', async ({
  page,
  backEnd,
}) => {
  // Otherwise the letter would open before his home.
  backEnd.setUser('mwalsh', { infringements_letter: null });
  const home = page.getByRole('slider', { name: 'Slide to Clock in' });
  const odometer = page.getByLabel('Odometer Reading');
  const filed = async () => Object.values(await filedOnDevice(page)).join();
  // The number alone may stand in any time.
  const secondWheel = '"torque_reading":580';
  const expectBoth = async () => {
    await expect(page.getByText('T: 600')).toBeVisible();
    await expect(page.getByText('T: 580')).toBeVisible();
    await expect(odometer).toHaveValue('121000');
    await expect(page.getByText('Last Odometer reading : 120500')).toBeVisible();
  };

  await signIn(page, 'driver');
  await openLorry(page);
  await odometer.fill('121000');
  await readWheel(page, /^Axle 1, left/, '600');
  await readWheel(page, /^Axle 1, right/, '580');
  await expect.poll(filed).toContain(secondWheel);
  await page.reload();
  await expectBoth();

  backEnd.answerNext('GET /api/get-user-data', { status: 401, answer: { message: 'Unauthenticated.' } });
  await page.reload();
  await expect(page.getByText('Unauthorized Access')).toBeVisible();
  await press(page, 'OK');
  await logIn(page, 'mwalsh');
  await expect(home).toBeVisible();
  await expect(odometer).toBeHidden();
  await press(page, /Mick Walsh$/);
  await press(page, 'Add Account');
  await logIn(page, 'driver');
  await expectBoth();

  const saving = 'POST /api/save-torque';
  backEnd.answerNext(saving, { status: 400, answer: { message: 'The vehicle is off the road' } });
  await press(page, 'Save');
  await press(page, 'Ok');
  await expect(page.getByText('The vehicle is off the road')).toBeVisible();
  await expect.poll(filed).toContain(secondWheel);
  await page.reload();
  await expectBoth();
  backEnd.answerNext(saving, { delayMs: 2000 });
  await press(page, 'Save');
  await press(page, 'Ok');
  const [, { account }] = await backEnd.expectReceived(saving, 2);
  expect(account).toBe('driver');
  await page.reload();
  await expect(home).toBeVisible();

  await press(page, 'Tyre / Wheel');
  await press(page, 'Vehicle');
  await press(page, lorry);
  await press(page, /^Axle 1, left/);
  await page.getByLabel('Tread Depth').fill('8');
  await press(page, 'Next');
  await press(page, 'Back');
  await press(page, 'Discard');
  await expect.poll(filed).not.toContain('begunAt');
  await page.reload();
  await expect(home).toBeVisible();
  await expect(odometer).toBeHidden();
});
