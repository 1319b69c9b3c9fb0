import type { Page } from '@playwright/test';

import { chooseFiles, expect, filedOnDevice, pickDay, press, signIn, test } from './journey';

async function addSide(page: Page, tile: string) {
  await page.getByRole('button', { name: tile }).click();
  await chooseFiles(page, 'Gallery');
  await page.getByRole('button', { name: 'Choose' }).click();
}

test('a driver whose licence is unknown adds it before the first induction', async ({ page, backEnd }) => {
  backEnd.setUser('driver', {
    is_all_indction_pack_signed: 0,
    selfie: '',
    driver: {
      driving_license_image_url: '',
      driver_license_number: '',
      driving_license_expiry: '',
      tacho_expiry: '2031-03-05',
      dqc_expiry: '06/03/2031',
    },
  });
  await signIn(page, 'driver');
  await page.getByRole('button', { name: 'Vehicle Checks' }).click();
  await expect(
    page.getByText('Please sign all of your mandatory inductions before doing driver checks.'),
  ).toBeVisible();
  await page.getByRole('button', { name: 'Sign Now' }).click();
  await expect(page.getByRole('heading', { name: 'Driver Identity' })).toBeVisible();

  const next = page.getByRole('button', { name: 'Next' });
  const missingDetails = page.getByText('Your license card number or expiry date is missing.');
  await next.click();
  await expect(page.getByText('Please add your driving licence front & back image')).toBeVisible();
  await expect(missingDetails).toBeVisible();
  await expect(page.getByText('Your tacho card number or expiry date is missing.')).toBeHidden();

  await chooseFiles(page, 'Take a photo');
  await addSide(page, 'Driving Licence Card, Front');
  await addSide(page, 'Driving Licence Card, Back');
  await expect(page.getByText('Please add your driving licence front & back image')).toBeHidden();
  await page.getByLabel('Licence Number').fill('HARTL712129T99HA');
  await next.click();
  await expect(missingDetails).toBeInViewport();
  expect(backEnd.received('POST /api/driver/identity')).toEqual([]);

  // Asked before seven photos are lost.
  await page.getByRole('button', { name: 'Back', exact: true }).click();
  await expect(page.getByText('Discard Changes?')).toBeVisible();
  await page.getByRole('button', { name: 'Cancel' }).click();
  // A phone may close the app behind its camera.
  await expect.poll(async () => JSON.stringify(await filedOnDevice(page))).toContain('HARTL712129T99HA');
  await page.reload();
  await press(page, 'Inductions');

  await pickDay(page, 'Driving Licence Card, Expiry', '2032-03-07');
  await expect(missingDetails).toBeHidden();
  const refused = {
    status: 422,
    answer: { errors: { license_number: ['This licence belongs to somebody else.'] } },
  };
  const refuse = backEnd.holdNext('POST /api/driver/identity', refused);
  await next.click();
  await page.getByRole('button', { name: 'Back', exact: true }).click();
  await expect(next).toBeHidden();
  refuse();
  await expect(page.getByText('Your identity was not sent.')).toBeVisible();
  await press(page, 'Inductions');
  await next.click();

  const [, { parts }] = await backEnd.expectReceived('POST /api/driver/identity', 2);
  const sent = parts!.map(({ name, value, file }) => [name, value ?? `${file?.name} ${file?.type}`]);
  expect(sent).toEqual([
    ['selfie', 'companyLogo.jpg image/jpeg'],
    ['license_number', 'HARTL712129T99HA'],
    ['license_expiry', '07/03/2032'],
    ['driving_license_nation', 'gb'],
    ['cpc_number', 'CPC4401507'],
    ['cpc_expiry', '06/03/2031'],
    ['tacho_card_number', 'DB12000084197531'],
    ['tacho_expiry', '05/03/2031'],
    ['license_card', 'licence_card.png image/jpeg'],
  ]);
  await expect(page.getByRole('heading', { name: 'Driver Identity' })).toBeHidden();
});
