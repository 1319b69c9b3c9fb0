import type { Page } from '@playwright/test';

import { button, expect, openMenu, press, signIn, takesPresses, tapNotification, test } from './journey';

const list = 'GET /api/signed-induction-packs';
const details = 'GET /api/induction-packs-details';
const row = (page: Page, title: string) => page.getByRole('button', { name: title }).first();

async function openSigned(page: Page) {
  await signIn(page, 'manager');
  await openMenu(page, 'Traffic', 'Signed Inductions');
  await expect(row(page, 'Employee Details')).toBeVisible();
}

async function pick(page: Page, picker: string | RegExp, option: string) {
  await press(page, picker);
  await press(page, option);
}

test('a manager looks through what the drivers have signed', async ({ page, backEnd }) => {
  await openSigned(page);
  expect(backEnd.received(list).map(({ search }) => search)).toEqual(['page=1&sort=desc']);

  const rows = Array.from({ length: 15 }, (_, i) => ({
    id: i + 1,
    induction_pack: { id: 900, title: `Pack ${i + 1}`, is_signed: true },
    user: { id: 11, full_name: 'Tom Hartley' },
    created_at: '05-Mar-2025 08:40',
  }));
  const pageOf = (current_page: number, data: object[]) => ({
    data: {
      inductionPacks: [{ id: 900, title: 'Employee Details' }],
      signed_documents: { data, current_page, last_page: 2 },
    },
  });
  await press(page, 'Filters');
  await press(page, 'Ascending');
  await pick(page, /^Driver/, 'Tom Hartley');
  await pick(page, /^Documents/, 'Employee Details');
  backEnd.answerNext(list, { answer: pageOf(1, rows) });
  await press(page, 'Submit');
  await expect(row(page, 'Pack 1')).toBeVisible();
  expect(backEnd.received(list).at(-1)?.search).toBe('page=1&driver_id=11&document_id=900&sort=asc');

  // A later choice waits for "Submit", too.
  await press(page, 'Filters');
  await pick(page, /^Driver/, 'Aisha Khan');
  await takesPresses(page);
  // Presses beside the card.
  await page.mouse.click(195, 820);
  await expect(button(page, 'Submit')).toBeHidden();
  await row(page, 'Pack 3').hover();
  await page.mouse.wheel(0, 5000);
  await expect
    .poll(() => backEnd.received(list).at(-1)?.search)
    .toBe('page=2&driver_id=11&document_id=900&sort=asc');

  await row(page, 'Pack 15').click();
  await expect(page.getByText('No document found')).toBeVisible();
  await press(page, 'OK');

  const notAll = 'User has not signed all the mandatory induction documents yet';
  const signed = ['Handbook', 'Policy'].map(title => ({
    title,
    pdf_url: '/documents/inductions/905-11.pdf',
  }));
  backEnd.answerNext('GET /api/mandatory_induction_packs_v2', {
    answer: { data: { message: notAll, mandatory_induction_packs: signed } },
  });
  await press(page, 'Filters');
  await press(page, 'View Mandatory');
  await expect(page.getByText(notAll)).toBeVisible();
  await press(page, 'View Signed');
  await expect(page.getByText('Handbook')).toBeVisible();
  await expect(page.getByText('Policy', { exact: true })).toBeVisible();
  await expect(page.getByRole('img', { name: 'Page 1 of 1' })).toHaveCount(2);
});

test('a manager names the transport manager before the first document', async ({ page, backEnd }) => {
  await openSigned(page);
  const withoutManager = { answer: { data: [{ title: 'Employee Details', pdf_url: null, is_tm: 0 }] } };

  backEnd.answerNext(details, { status: 500 });
  await row(page, 'Employee Details').click();
  await expect(page.getByText('This could not be loaded')).toBeVisible();
  await expect(button(page, 'Submit')).toBeHidden();
  backEnd.answerNext(details, withoutManager);
  backEnd.answerNext('POST /api/signatories-dropdown', { answer: { status: 400, message: 'Not now' } });
  await press(page, 'Refresh');
  await expect(page.getByRole('heading', { name: 'Select TM' })).toBeVisible();
  await press(page, 'Refresh');
  await expect(button(page, 'Submit')).toBeDisabled();
  await page.getByRole('radio', { name: 'Claire Dobson' }).click();
  backEnd.answerNext('POST /api/save-transport-manager', { answer: { status: 404, msg: 'Not yours' } });
  await press(page, 'Submit');
  await expect(page.getByText('Not yours')).toBeVisible();
  await press(page, 'OK');
  await expect(page.getByRole('heading', { name: 'Signed Inductions' })).toBeVisible();

  backEnd.answerNext(details, withoutManager);
  await row(page, 'Employee Details').click();
  await page.getByRole('radio', { name: 'Paul Sykes' }).click();
  backEnd.answerNext('POST /api/save-transport-manager', { answer: { status: 200 } });
  await press(page, 'Submit');
  await expect(page.getByText('Successfully assigned transport manager')).toBeVisible();
  await press(page, 'OK');
  await expect(page.getByRole('img', { name: 'Page 1 of 1' })).toBeVisible();
});

test('a notification shows what a driver has filled in, and no signature of the manager', async ({
  page,
}) => {
  await signIn(page, 'manager');
  await expect(button(page, 'Menu')).toBeVisible();
  await tapNotification(page, { type: 'induction_pack_signed', type_id: '900-11', userId: '21' });
  await expect(page.getByText('TOM HARTLEY')).toBeVisible();
  await expect(page.getByRole('checkbox')).toBeChecked();
  await press(page, 'Back');
  await expect(button(page, 'Menu')).toBeVisible();
});
