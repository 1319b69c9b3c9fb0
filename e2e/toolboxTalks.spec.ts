import type { Page } from '@playwright/test';

import { expect, loseAnswers, openMenu, press, signIn, tapNotification, test } from './journey';

const list = 'GET /api/getUserDocuments/V2';
const sign = 'POST /api/update/read/status';

const talk = (page: Page) => page.getByRole('button', { name: 'Coupling and Uncoupling' });
const read = (page: Page) => page.getByRole('switch', { name: /^I have read/ });

async function openTalk(page: Page) {
  await signIn(page, 'driver');
  await press(page, 'Training Documents');
  await press(page, 'To Read');
  await talk(page).click();
  await expect(page.getByRole('img', { name: 'Page 1 of 1' })).toBeVisible();
}

test('a driver reads a toolbox talk and signs it', async ({ page, backEnd }) => {
  await openTalk(page);
  expect(backEnd.received(list).map(({ search }) => search)).toEqual(['document_type=to_read&page=1']);

  // A double press enlarges small print, another one undoes that.
  const sheet = page.getByRole('img', { name: 'Page 1 of 1' });
  const width = async () => Math.round((await sheet.boundingBox())!.width);
  await sheet.dblclick();
  await expect.poll(width).toBe(975);
  await sheet.dblclick();
  await expect.poll(width).toBe(390);

  await read(page).click();
  await press(page, 'Cancel');
  await expect(read(page)).not.toBeChecked();

  backEnd.answerNext(sign, { status: 400, answer: { status: 400, msg: 'Not today' } });
  await read(page).click();
  await press(page, 'Continue');
  await expect(page.getByText('Not today')).toBeVisible();
  await expect(read(page)).not.toBeChecked();

  // The talk counts as signed even though the answer gets lost.
  await loseAnswers(page, 'api/update/read/status', 1);
  await read(page).click();
  await press(page, 'Continue');
  await expect(page.getByText('Successfully Signed')).toBeVisible();
  const answer = backEnd.holdNext(list);
  await press(page, 'OK');
  // The old list shows at once, with its filters, while the new one is loading.
  await expect(page.getByRole('button', { name: 'Filters' })).toBeVisible();
  answer();
  expect(backEnd.received(sign).at(-1)?.body).toEqual({ document_id: '301' });
  await backEnd.expectReceived(list, 2);
  await expect(page.getByRole('button', { name: 'Low Bridges' })).toBeVisible();
  await expect(talk(page)).toBeHidden();
});

test('over another talk, a signature says which one it belongs to', async ({ page, backEnd }) => {
  await openTalk(page);
  backEnd.answerNext(sign, { delayMs: 5000 });
  await read(page).click();
  await press(page, 'Continue');
  await tapNotification(page, { type: 'document_assigned', type_id: '58' });
  await expect(page.getByText('Coupling and Uncoupling: Successfully Signed')).toBeVisible();
  await press(page, 'OK');
  await expect(read(page)).not.toBeChecked();
});

test('a manager looks for signed toolbox talks', async ({ page, backEnd }) => {
  await signIn(page, 'manager');
  await openMenu(page, 'Training Documents', 'Archive');
  const rows = page.getByRole('button', { name: 'Winter Driving' });
  await expect(rows.first()).toBeVisible();

  await press(page, 'Filters');
  await press(page, /^User Type/);
  await press(page, 'Driver');
  await backEnd.expectReceived('GET /api/getCompanyUsers?doc_type=1');
  await backEnd.expectReceived('GET /api/getCompanyAssignedDocuments?doc_type=1');
  await page.getByRole('checkbox', { name: 'For me only' }).click();
  await expect(page.getByText('User Type', { exact: true })).toBeHidden();
  await expect(page.getByText('Documents', { exact: true })).toBeHidden();

  backEnd.answerNext(list, { status: 500 });
  await press(page, 'Submit');
  await expect(page.getByText('This could not be loaded')).toBeVisible();
  await expect(rows).toHaveCount(0);
  expect(backEnd.received(list).at(-1)?.search).toBe('document_type=signed&for_me=1&page=1');
  await press(page, 'Clear');
  await expect(rows.first()).toBeVisible();
  expect(backEnd.received(list).at(-1)?.search).toBe('document_type=signed&page=1');
});
