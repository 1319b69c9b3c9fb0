import type { Page } from '@playwright/test';

import {
  expect,
  logIn,
  loseAnswers,
  ownCheck,
  press,
  signIn,
  takesPresses,
  tapNotification,
  test,
} from './journey';

/** Draws a line on the signature pad, once that takes it. */
const sign = (page: Page) =>
  expect(async () => {
    await drawStroke(page);
    await expect(page.getByText('Sign', { exact: true })).toBeHidden({ timeout: 500 });
  }).toPass();

async function drawStroke(page: Page) {
  await takesPresses(page);
  const { x, y, width, height } = (await page.locator('iframe').boundingBox())!;
  await page.mouse.move(x + width * 0.2, y + height * 0.7);
  await page.mouse.down();
  await page.mouse.move(x + width * 0.8, y + height * 0.3, { steps: 8 });
  await page.mouse.up();
}

test('a manager signs, accepts the terms and then sees the fleet', async ({ page, backEnd, standIn }) => {
  const manager = standIn.world.accounts.find(({ username }) => username === 'manager')!;
  manager.signatory!.signature = '';
  manager.termsPending = true;
  await signIn(page, 'manager');

  const update = page.getByRole('button', { name: 'Update' });
  await expect(page.getByRole('heading', { name: 'Add Signature' })).toBeVisible();
  await expect(update).toBeDisabled();
  // Without a signature, "back" leads nowhere.
  await page.keyboard.press('Escape');
  await expect(update).toBeVisible();

  const refused = { status: 422, answer: { errors: { digital_signature_image: ['Please sign again.'] } } };
  backEnd.answerNext('POST /api/update/signatory/signature/21', refused);
  await sign(page);
  await update.click();
  await expect(page.getByText('Please sign again.')).toBeVisible();

  // The drawing is still there. It arrives, though its answer is lost.
  await loseAnswers(page, 'api/update/signatory/signature/21', 1);
  await update.click();
  const [, { body }] = await backEnd.expectReceived('POST /api/update/signatory/signature/21', 2);
  expect(body).toEqual({ digital_signature_image: expect.stringMatching(/^data:image\/jpeg;base64,/) });

  const goOn = page.getByRole('button', { name: 'Continue' });
  await expect(page.getByRole('img', { name: 'Page 1 of 2' })).toBeVisible();
  expect(await page.getByText('Please try again later').count()).toBe(0);
  await expect(goOn).toBeDisabled();
  await page.getByRole('radio', { name: 'I agree with the terms and conditions' }).click();
  backEnd.answerNext('GET /api/get-user-data', { status: 502, answer: '' });
  await goOn.click();
  await expect(page.getByText('Please try again later')).toBeVisible();
  const [accepted] = await backEnd.expectReceived('POST /api/v2/save-user-term-condition');
  expect(accepted.body).toEqual({
    term_condition_id: 3,
    unique_id: expect.any(String),
    model: expect.any(String),
    manufacturer: expect.any(String),
    system_name: expect.any(String),
    latitude: 53.7997,
    longitude: -1.5492,
  });

  // The back end knows that the terms were accepted.
  await page.reload();
  await expect(page.getByText('Assets')).toBeVisible();
});

test('whoever reads a notification while the terms are being accepted gets home from there', async ({
  page,
  backEnd,
  standIn,
}) => {
  const { driver, report } = ownCheck(standIn);
  driver.termsPending = true;
  await signIn(page, 'driver');
  await page.getByRole('radio', { name: 'I agree with the terms and conditions' }).click();
  const accept = backEnd.holdNext('POST /api/v2/save-user-term-condition');
  const accepted = page.waitForResponse(answer => answer.url().endsWith('/api/get-user-data'));
  await press(page, 'Continue');

  await tapNotification(page, { type: 'defect_report', type_id: String(report.id) });
  await expect(page.getByText('Driver Defect Detail')).toBeVisible();
  accept();
  await accepted;
  await press(page, 'Back');
  await expect(page.getByRole('button', { name: 'Vehicle Checks', exact: true })).toBeVisible();
});

test('new terms open for the manager who takes over from another one', async ({ page, standIn }) => {
  await signIn(page, 'psykes');
  await press(page, /Paul Sykes$/);
  await press(page, 'Add Account');
  await logIn(page, 'manager');
  standIn.world.accounts.find(({ username }) => username === 'psykes')!.termsPending = true;
  await press(page, /Claire Dobson$/);
  await press(page, 'Switch to Paul Sykes');
  await expect(page.getByRole('heading', { name: 'Terms & Conditions' })).toBeVisible();
});

test('a driver whose signal is gone gets past new terms, which come back with it', async ({
  page,
  backEnd,
  standIn,
}) => {
  standIn.world.accounts.find(({ username }) => username === 'driver')!.termsPending = true;
  await signIn(page, 'driver');
  const terms = page.getByRole('heading', { name: 'Terms & Conditions' });
  const agree = page.getByRole('radio', { name: 'I agree with the terms and conditions' });
  await agree.click();
  // Nothing tells the phone yet.
  await page.route('**/reachable', route => route.abort());
  await press(page, 'Continue');
  await expect(
    page.getByText('There is no connection. The terms will come back when there is one.'),
  ).toBeVisible();
  await press(page, 'Vehicle Checks');

  // Nor does anything tell it that the signal is back.
  await page.unroute('**/reachable');
  await press(page, 'Back');
  await expect(terms).toBeVisible();

  // A weak signal lets the question about the internet through, and nothing after it.
  await page.route('**/api/**', route => route.abort());
  await agree.click();
  await press(page, 'Continue');
  await press(page, 'Vehicle Checks');
  await page.unroute('**/api/**');
  await press(page, 'Back');
  await expect(terms).toBeVisible();
  await agree.click();
  await press(page, 'Continue');
  await expect(page.getByRole('button', { name: 'Vehicle Checks', exact: true })).toBeVisible();
  expect(backEnd.received('POST /api/v2/save-user-term-condition')).toHaveLength(1);
});
