import type { Page } from '@playwright/test';

import { eyesOf } from './eyes';
import { button, expect, loseAnswers, pickDay, press, signIn, test } from './journey';

const packs = 'GET /api/induction-packs';
const save = 'POST /api/induction-packs-save';

/** Opens the induction packs of a driver whose identity is known, and who has signed nothing yet. */
async function openPacks(page: Page, username: string) {
  await signIn(page, username);
  await press(page, 'Inductions');
  await expect(page.getByRole('heading', { name: 'Induction Forms' })).toBeVisible();
}

const cards = {
  cpc_card_image_url: 'x',
  tacho_card_image_url: 'x',
  driving_license_image_url: 'x',
  driver_license_number: 'TURNE906124JA9HA',
  driving_license_expiry: '01-02-2031',
  driver_card_number: 'DB12000000000013',
  tacho_expiry: '01-02-2031',
  dqc_number: 'CPC4401781',
  dqc_expiry: '01-02-2031',
};
const known = {
  term_condition: 0,
  selfie: 'http://localhost/selfie.png',
  driver: { ...cards, digital_signature_image_url: '/uploads/digital_signature_images/jack-turner.png' },
};

const tick = (page: Page) => page.getByRole('checkbox', { name: /^I have received and reviewed/ });
const row = (page: Page, title: string) => page.getByRole('button', { name: title });
const isSigned = (page: Page, title: string) => row(page, title).getByRole('img', { name: 'Signed' });

const readToEnd = (page: Page) =>
  page
    .getByRole('img', { name: /^Page 3 of 3/ })
    .evaluate(lastPage => lastPage.scrollIntoView({ block: 'end' }));

test('a driver signs every mandatory pack on the first day, and may check vehicles', async ({
  page,
  backEnd,
}) => {
  backEnd.setUser('newdriver', known);
  const eyes = await eyesOf(page);
  await signIn(page, 'newdriver');
  await press(page, 'Vehicle Checks');
  await press(page, 'Sign Now');
  const warning = page.getByText('Please sign all mandatory induction forms');
  await expect(warning).toBeVisible();
  expect(await eyes.findFaults()).toEqual([]);

  for (const form of ['Employee Details', 'Health Screening Questionnaire']) {
    await row(page, form).click();
    // The form counts as signed even though the answer gets lost.
    if (form === 'Employee Details') await loseAnswers(page, 'api/induction-packs-save', 1);
    await press(page, 'Save');
    await expect(isSigned(page, form)).toBeVisible();
  }

  // A document of up to three pages, of which the last one must have been seen.
  await row(page, 'Driver Handbook').click();
  await tick(page).click();
  await expect(page.getByRole('img', { name: 'Page 3 of 3' })).toBeAttached();
  await expect(button(page, 'Save')).toBeDisabled();
  await readToEnd(page);
  await expect(button(page, 'Save')).toBeEnabled();
  await page.getByRole('img', { name: 'Page 1 of 3' }).scrollIntoViewIfNeeded();
  await expect(button(page, 'Save')).toBeDisabled();
  await readToEnd(page);
  backEnd.answerNext(save, { status: 400, answer: { status: 400, msg: 'The office is closed.' } });
  await press(page, 'Save');
  await expect(page.getByText('The office is closed.')).toBeVisible();
  await expect(tick(page)).toBeChecked();
  await press(page, 'Save');
  await expect(isSigned(page, 'Driver Handbook')).toBeVisible();
  expect(backEnd.received(save).at(-1)?.body).toEqual({ induction_pack_id: 904 });

  await row(page, 'Authority Form').click();
  const permissions = page.getByText(/^I .*Fairbeck Haulage/);
  await expect(permissions.first()).toBeVisible();
  const named = await permissions.allInnerTexts();
  expect(named.join().match(/Fairbeck Haulage/g)).toHaveLength(6);
  for (const pack of ['Authority Form', 'Health and Safety Policy', 'Workforce Agreement']) {
    if (pack !== 'Authority Form') await row(page, pack).click();
    await tick(page).click();
    await press(page, 'Save');
    await expect(isSigned(page, pack)).toBeVisible();
  }
  await expect(warning).toBeHidden();
  await expect(row(page, 'Uniform Order')).toBeDisabled();

  await press(page, 'Back');
  await press(page, 'Vehicle Checks');
  await expect(page.getByRole('heading', { name: 'Vehicle Selection' })).toBeVisible();
});

test.describe('the forms', () => {
  test.use({ clockStart: '2025-03-05T09:00:00Z' });

  test('keep what was filled in until it is saved, and show it afterwards', async ({
    page,
    backEnd,
    network,
  }) => {
    const unsigned = [{ id: 900, title: 'Employee Details', sort_id: '3', is_signed: 0, authorized: 'N/A' }];
    backEnd.answerNext(packs, { answer: unsigned });
    await openPacks(page, 'driver');
    await row(page, 'Employee Details').click();

    await expect(page.getByLabel('Name', { exact: true })).toHaveValue('TOM HARTLEY');
    await expect(page.getByLabel('Position')).toHaveValue('Driver');
    await expect(page.getByLabel('Email address')).toHaveValue('tom.hartley@fairbeck.example');
    await pickDay(page, 'Date of birth', '1990-03-05');
    await page.getByLabel('Mobile number').fill('7911123456');
    await page.getByLabel('Sort code').fill('12-34');
    await expect(page.getByText('Only numbers are allowed.')).toBeVisible();

    await network.off();
    await press(page, 'Save');
    await expect(page.getByText('Please try again later')).toBeVisible();
    await network.on();
    await expect(page.getByLabel('Mobile number')).toHaveValue('7911123456');
    await expect(page.getByLabel('Sort code')).toHaveValue('12-34');

    // The list loads on the return, and once more when the save has ended.
    backEnd.answerNext(packs, { answer: unsigned, times: 2 });
    const refuse = backEnd.holdNext(save, { status: 500 });
    backEnd.answerNext('GET /api/single-induction-pack/900', { answer: { status: 200, data: unsigned[0] } });
    await press(page, 'Save');
    await press(page, 'Back');
    await expect(button(page, 'Save')).toBeHidden();
    refuse();
    await expect(page.getByText('Your induction form was not saved.')).toBeVisible();
    await row(page, 'Employee Details').click();
    await expect(page.getByLabel('Sort code')).toHaveValue('12-34');
    await expect(page.getByLabel('Mobile number')).toHaveValue('07911 123456');

    await press(page, 'Back');
    await expect(page.getByText('Discard Changes?')).toBeVisible();
    await press(page, 'Cancel');
    backEnd.answerNext(save, { answer: { status: 200 } });
    await press(page, 'Save');
    await expect(page.getByRole('heading', { name: 'Induction Forms' })).toBeVisible();
    const body = backEnd.received(save).at(-1)?.body as object;
    expect(Object.keys(body)).toHaveLength(25);
    expect(body).toMatchObject({
      e_dob: '1990/3/5',
      e_mobile_no: '+447911123456',
      bank_sort_code: '12-34',
      induction_pack_id: 900,
    });
    expect(body).not.toHaveProperty('comments');

    backEnd.answerNext('GET /api/induction-packs-view', { answer: body });
    await row(page, 'Employee Details').click();
    await expect(page.getByText('5/3/1990')).toBeVisible();
    await expect(page.getByRole('checkbox')).toBeChecked();
  });

  test('empty the conditions when there are none', async ({ page, backEnd }) => {
    const unsigned = [{ id: 901, title: 'Health', sort_id: '4', is_signed: 0, authorized: 'N/A' }];
    backEnd.answerNext(packs, { answer: unsigned });
    await openPacks(page, 'driver');
    await row(page, 'Health').click();
    await page.getByRole('checkbox', { name: 'Asthma' }).click();
    await page.getByRole('checkbox', { name: 'Stroke' }).click();
    await expect(page.getByRole('checkbox', { name: 'Stroke' })).toBeChecked();
    await page.getByRole('checkbox', { name: 'Lifting' }).click();
    await page.getByRole('checkbox', { name: 'No', exact: true }).first().click();
    await expect(page.getByRole('checkbox', { name: 'Asthma' })).not.toBeChecked();
    await expect(page.getByRole('checkbox', { name: 'Asthma' })).toBeDisabled();

    backEnd.answerNext(save, { answer: { status: 200 } });
    await press(page, 'Save');
    const [{ body }] = await backEnd.expectReceived(save);
    expect(Object.keys(body as object)).toHaveLength(28);
    expect(body).toMatchObject({
      h_is_suffered: 'no',
      hsq_suffered_values: [],
      hsq_have_disabilities: 'yes',
      hsq_disabilities_values: ['Lifting'],
      hsq_gender: '',
    });
  });
});
