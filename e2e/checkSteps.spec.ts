import type { Page } from '@playwright/test';

import {
  button,
  chooseFiles,
  expect,
  filedOnDevice,
  logIn,
  ownCheck,
  press,
  pressTwice,
  signIn,
  takesPresses,
  tapNotification,
  test,
} from './journey';

/** The demo's first lorry, at 120500 km. Its check form asks for everything. */
const lorry = 'YJ21 KLM';

async function openVehicles(page: Page, tile = 'Vehicle Checks') {
  await signIn(page, 'driver');
  await press(page, tile);
  await expect(page.getByText('Vehicle Selection')).toBeVisible();
}

test('an odd odometer reading is pointed out, and never stops the check', async ({ page }) => {
  await openVehicles(page);
  await press(page, lorry);
  await page.getByText('Vehicle Start Checks').click();
  await expect(page.getByText('Last Odometer Reading : 120500')).toBeVisible();

  const field = page.getByLabel('Odometer Reading');
  const levels = page.getByText('AdBlue Level');
  const enter = async (reading: string) => {
    await field.fill(reading);
    await press(page, 'Start Report Form');
  };

  await enter('120500');
  await expect(page.getByText('You have entered the same odometer reading')).toBeVisible();
  await press(page, 'Edit');
  await expect(levels).toBeHidden();

  await enter('121,100');
  await expect(levels).toBeVisible();
  await expect(page.getByRole('dialog')).toBeHidden();
  await press(page, 'Prev step');
  await expect(field).toHaveValue('121100');

  await enter('3000001');
  await expect(levels).toBeVisible();
  await expect(page.getByText('Mileage max limit is 30,000,00')).toBeVisible();
  await press(page, 'OK');
  await expect(page.getByText('Unexpected Odometer Reading')).toBeVisible();
});

test('a glove that presses everything twice skips no step and opens nothing else', async ({ page }) => {
  await signIn(page, 'driver');
  await pressTwice(button(page, 'Vehicle Checks'));
  await expect(page.getByText('Vehicle Selection')).toBeVisible();
  await pressTwice(button(page, lorry));
  await expect(page.getByText('Select Type Of Check')).toBeVisible();
  await pressTwice(page.getByText('Vehicle Start Checks'));
  await page.getByLabel('Odometer Reading').fill('121000');
  await pressTwice(button(page, 'Start Report Form'));
  await expect(page.getByText('AdBlue Level')).toBeVisible();
  await pressTwice(button(page, 'Next step'));
  const untouched = page.getByText(/^Answered: 1 /);
  await expect(untouched).toBeVisible();
  await expect(page.getByText('Vehicle No').locator('..')).toContainText(lorry);
  await pressTwice(button(page, 'Close'));
  await expect(page.getByText('Discard Changes?')).toBeVisible();
  await pressTwice(button(page, 'Cancel'));
  await expect(page.getByText('Discard Changes?')).toBeHidden();
  await expect(untouched).toBeVisible();
});

test.describe('on a small phone', () => {
  test.use({ viewport: { width: 360, height: 640 } });

  test('photos of the trailer and of a defect come into view once they are taken', async ({ page }) => {
    await openVehicles(page);
    await press(page, lorry);
    await page.getByText('Vehicle Start Checks').click();
    await page.getByText('Yes', { exact: true }).click();
    const takePhoto = () =>
      chooseFiles(page, async () => {
        await press(page, 'Upload Image');
        await press(page, 'Gallery');
        await expect(page.getByRole('dialog')).toHaveCount(0);
      });
    await takePhoto();
    await expect(page.locator('img[src^="blob:"]')).toBeInViewport({ ratio: 0.9 });

    await page.getByLabel('Odometer Reading').fill('121000');
    await page.getByPlaceholder('Trailer Number').fill('TR55');
    await press(page, 'Start Report Form');
    await press(page, 'Next step');
    await page.getByRole('radio', { name: 'Not Okay' }).first().click();
    await takePhoto();
    await expect(button(page, 'View photo')).toBeInViewport({ ratio: 0.9 });
  });
});

test('a vehicle is found by typing, by its number plate, and without a connection', async ({
  page,
  backEnd,
  standIn,
  network,
}) => {
  await openVehicles(page);
  const search = page.getByPlaceholder('Search');
  await search.pressSequentially('yj21k', { delay: 60 });
  await expect(button(page, 'YS74 PPS')).toBeHidden();
  await expect(button(page, lorry)).toBeVisible();
  const [found] = await backEnd.expectReceived('GET /api/v3/vehicles?*vehicle_number=*');
  expect(found.search).toBe('page=1&is_wheel_plan=1&vehicle_number=yj21k');

  const foreign = standIn.world.vehicles.find(({ companyId }) => companyId !== 7)!.registration;
  const photographPlate = () =>
    chooseFiles(page, async () => {
      await press(page, 'Photograph the number plate');
      await press(page, 'Gallery');
    });
  backEnd.answerNext('POST /v1/plate-reader/', { status: 503, answer: '' });
  await photographPlate();
  await expect(page.getByText('The photo could not be checked.')).toBeVisible();
  backEnd.answerNext('POST /v1/plate-reader/', { answer: { results: [{ plate: foreign, score: 0.8 }] } });
  await photographPlate();
  await expect(page.getByText('Vehicle not found')).toBeVisible();
  await press(page, 'OK');
  await photographPlate();
  await expect(page.getByText('Select Type Of Check')).toBeVisible();
  const plates = await backEnd.expectReceived('POST /api/v3/checkvehicles', 2);
  expect(plates.map(({ body }) => body)).toEqual([
    { registration_number: foreign },
    { registration_number: 'yj21klm' },
  ]);

  // Without a connection, vehicles are found that earlier searches have brought.
  await network.off();
  await expect(page.getByText('Network Error')).toBeVisible();
  await press(page, 'Back');
  await search.fill('ys74');
  await expect(button(page, 'YS74 PPS')).toBeVisible();
  await expect(button(page, lorry)).toBeHidden();
});

test.describe('a fill', () => {
  test.use({ clockStart: '2025-03-14T17:40:00Z' });

  test('of fuel is recorded with its receipt, and stays in the form until it is accepted', async ({
    page,
    backEnd,
    standIn,
  }) => {
    await signIn(page, 'driver');
    await press(page, 'Record Fuel');
    await press(page, 'Select Vehicle');
    await press(page, lorry);
    await expect(page.getByText('Last odometer reading: 120500')).toBeVisible();
    const mileage = page.getByLabel('Mileage (km)');
    await mileage.fill('3000001');
    await page.getByLabel('Litres').fill('212,5');
    await press(page, 'Submit');
    await expect(page.getByText('Mileage max limit is 30,000,00')).toBeVisible();

    await mileage.fill('121100.5');
    await press(page, 'Select a date');
    await press(page, 'Confirm');
    await chooseFiles(page, async () => {
      await press(page, 'Upload Receipt');
      await press(page, 'Camera');
    });
    const refusal = { status: 200, msg: 'The tank is smaller.', data: { errors: ['The tank is smaller.'] } };
    backEnd.answerNext('POST /api/save-fuel-report', { answer: refusal, delayMs: 1000 });
    await press(page, 'Submit');
    await expect(page.getByText('Unexpected odometer reading')).toBeVisible();
    await expect(page.getByText('The tank is smaller.')).toBeVisible();

    await expect(mileage).toHaveValue('121100.5');
    const refuse = backEnd.holdNext('POST /api/save-fuel-report', { status: 503, answer: {} });
    await press(page, 'Submit');
    await press(page, 'Back');
    await expect(mileage).toBeHidden();
    refuse();
    await expect(page.getByText('YJ21 KLM: The reading could not be sent.')).toBeVisible();
    await press(page, 'Record Fuel');
    await expect(mileage).toHaveValue('121100.5');
    backEnd.answerNext('POST /api/save-fuel-report', { delayMs: 3000 });
    await press(page, 'Submit');
    // The submitted check must not be there again after a notification was opened.
    const { report } = ownCheck(standIn);
    await tapNotification(page, { type: 'defect_report_approved', type_id: String(report.id) });
    await expect(page.getByText('Reading submitted successfully')).toBeVisible();
    await press(page, 'OK');
    await press(page, 'Back');
    await expect(page.getByRole('slider', { name: 'Slide to Clock in' })).toBeVisible();
    const [, , { body }] = await backEnd.expectReceived('POST /api/save-fuel-report', 3);
    expect(body).toEqual({
      fuel_liters: '212.5',
      fueling_type: 'fuel_reading',
      receipt_file: expect.stringMatching(/^data:image\/jpeg;base64, \/9j/),
      driver_id: '',
      vehicle_id: 1,
      odometer_reading: '121100.5',
      last_odometer_reading: 120500,
      created_at: '14/03/2025',
    });
  });
});

test('an instant report made without a connection is sent with its photo after a restart', async ({
  page,
  backEnd,
  network,
}) => {
  await openVehicles(page, 'Instant Checks');
  await press(page, lorry);
  await page.getByText('Yes', { exact: true }).click();
  await page.getByPlaceholder('Trailer Number').fill('TR55');
  await page.getByText('No', { exact: true }).click();
  await press(page, 'Next');
  await takesPresses(page);
  const adBlue = page.getByRole('slider', { name: 'AdBlue Level' });
  await adBlue.press('Tab');
  await expect(adBlue).toHaveAttribute('aria-valuetext', 'Not set');
  const fuel = (await page.getByRole('slider', { name: 'Fuel Level' }).boundingBox())!;
  await page.mouse.click(fuel.x + fuel.width / 2, fuel.y + fuel.height / 2);
  await expect(page.getByText('50%')).toBeVisible();
  await press(page, 'Next');

  await press(page, 'Add defect');
  await press(page, 'Select Question');
  await page.getByPlaceholder('Search').filter({ visible: true }).fill('horn');
  await press(page, /^Horn/);
  await page.getByPlaceholder('Comment').fill(' Silent ');
  await chooseFiles(page, 'Pick Image');
  await expect(page.getByRole('dialog').locator('img').last()).toBeVisible();
  await press(page, 'Save');
  await expect(page.getByPlaceholder('Comment')).toBeHidden();

  // Somebody who goes back to correct a level finds the defect again, and is asked before it would be lost.
  await press(page, 'Back');
  await expect(page.getByText('Silent')).toBeHidden();
  await press(page, 'Back');
  await expect(page.getByText('Odometer Reading', { exact: true })).toBeVisible();
  await press(page, 'Back');
  await expect(page.getByText('Discard Changes?')).toBeVisible();
  await press(page, 'Cancel');
  await press(page, 'Next');
  await press(page, 'Next');
  await expect(page.getByText('Silent')).toBeVisible();

  // The phone closes the app while the next defect is being described.
  await press(page, 'Add defect');
  await page.getByPlaceholder('Comment').fill('Torn');
  await expect.poll(async () => JSON.stringify(await filedOnDevice(page))).toContain('Torn');
  await page.reload();
  await expect(page.getByPlaceholder('Comment')).toHaveValue('Torn');
  // The back end signs the driver out.
  backEnd.answerNext('GET /api/get-user-data', { status: 401, answer: { message: 'Unauthenticated.' } });
  await page.reload();
  await expect(page.getByText('Unauthorized Access')).toBeVisible();
  await press(page, 'OK');
  await logIn(page, 'driver');
  await expect(page.getByPlaceholder('Comment')).toHaveValue('Torn');
  await press(page, 'Cancel');

  await network.off();
  await press(page, 'Save');
  await press(page, 'Ok');
  await expect(page.getByText('Instant Driving Report Submitted Successfully.')).toBeVisible();
  await press(page, 'OK');
  await expect(page.getByRole('slider', { name: 'Slide to Clock in' })).toBeVisible();
  await page.reload();
  await expect(page.getByRole('slider', { name: 'Slide to Clock in' })).toBeVisible();
  expect(backEnd.received('POST /api/instant-save-report')).toEqual([]);

  await network.on();
  const [{ parts }] = await backEnd.expectReceived('POST /api/instant-save-report');
  expect(parts).toEqual([
    { name: 'lat', value: '53.7997' },
    { name: 'long', value: '-1.5492' },
    { name: 'odometer_reading', value: '120500' },
    { name: 'vehicle_id', value: '1' },
    { name: 'trailer_no', value: '' },
    { name: 'adblue_level', value: '0' },
    { name: 'fuel_level', value: '50' },
    { name: 'trailer_image', value: '' },
    { name: 'question[0]', value: 'Horn' },
    { name: 'answer[0]', value: 'Silent' },
    { name: 'image[0]', file: { name: 'reportImage0.jpg', type: 'image/jpeg', size: expect.any(Number) } },
  ]);
});
