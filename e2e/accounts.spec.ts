import type { Page } from '@playwright/test';

import { expect, logIn, press, pressTwice, signIn, test } from './journey';

const openSwitcher = (page: Page, name: string) =>
  page.getByRole('button', { name: new RegExp(`\\d{4} ${name}$`) }).click();

async function addAccount(page: Page, username: string) {
  await press(page, 'Add Account');
  await logIn(page, username);
}

/** The welcome card on the home of this person. */
const home = (page: Page, name: string) => page.getByRole('button', { name: new RegExp(`\\d{4} ${name}$`) });

// Otherwise a letter to sign would open before his home.
test.beforeEach(({ backEnd }) => backEnd.setUser('mwalsh', { infringements_letter: null }));

test('accounts stand side by side, each with its own home', async ({ page, backEnd, standIn, network }) => {
  await signIn(page, 'driver');
  await openSwitcher(page, 'Tom Hartley');
  await addAccount(page, 'mwalsh');
  await expect(home(page, 'Mick Walsh')).toBeVisible();

  await openSwitcher(page, 'Mick Walsh');
  await addAccount(page, 'TOM.HARTLEY@fairbeck.example');
  await expect(page.getByText('Account Already Exists')).toBeVisible();
  await page.getByRole('button', { name: 'OK' }).click();
  await page.getByRole('button', { name: 'Back' }).click();

  await openSwitcher(page, 'Mick Walsh');
  await page.getByRole('button', { name: 'Switch to Tom Hartley' }).click();
  await expect(home(page, 'Tom Hartley')).toBeVisible();
  await expect
    .poll(() => backEnd.received('GET /api/driver-tracking-list').map(({ account }) => account))
    .toEqual(['driver', 'mwalsh', 'driver']);

  // The phone may have another push token by now, without which neither would hear of anything.
  const { pushTokens } = standIn.world;
  pushTokens.clear();
  backEnd.answerNext('POST /api/save/fcm/token', { status: 503 });
  await page.reload();
  await expect(home(page, 'Tom Hartley')).toBeVisible();
  await expect.poll(() => pushTokens.size).toBe(1);
  await network.off();
  await expect(page.getByText('Network Error')).toBeVisible();
  await network.on();
  await expect.poll(() => pushTokens.size).toBe(2);

  await openSwitcher(page, 'Tom Hartley');
  const logout = page.getByRole('button', { name: 'Logout' });
  await pressTwice(logout);
  // The list of accounts stays open, and shows the next one.
  await expect(page.getByRole('dialog', { name: 'Accounts' })).toContainText(/^UsingMick Walsh/);
  await logout.click();
  await expect(page.getByRole('button', { name: 'Login' })).toBeVisible();
  expect(backEnd.received('POST /api/logout').map(({ account }) => account)).toEqual(['driver', 'mwalsh']);
});

test('a login that was given up takes nobody out of their account', async ({ page, backEnd }) => {
  await signIn(page, 'driver');
  await openSwitcher(page, 'Tom Hartley');
  backEnd.answerNext('POST /api/login', { delayMs: 2000 });
  const answer = page.waitForResponse(/\/api\/login/);
  await addAccount(page, 'mwalsh');
  await backEnd.expectReceived('POST /api/login', 2);
  await page.getByRole('button', { name: 'Back' }).click();
  await answer;
  await openSwitcher(page, 'Tom Hartley');
  await expect(page.getByRole('dialog', { name: 'Accounts' })).not.toContainText('Mick Walsh');
});

async function openDeletion(page: Page) {
  await page.getByRole('button', { name: 'Menu' }).click();
  await page.getByRole('button', { name: 'Delete Account' }).click();
}

test('a refused token leaves nothing of its account to the next', async ({ page, backEnd }) => {
  await signIn(page, 'driver');
  await openSwitcher(page, 'Tom Hartley');
  await addAccount(page, 'mwalsh');
  await expect(home(page, 'Mick Walsh')).toBeVisible();

  await openDeletion(page);
  await page.getByRole('textbox').fill('Mick wants to leave');
  const refusal = { status: 401, answer: { message: 'Unauthenticated.' } };
  backEnd.answerNext('POST /api/delete-account', refusal);
  await page.getByRole('button', { name: 'Request Account Deletion' }).click();
  await page.getByRole('button', { name: 'Request Deletion' }).click();
  await expect(page.getByText('Unauthorized Access')).toBeVisible();
  await expect(page.getByText(/^Mick Walsh: /)).toBeVisible();
  await page.getByRole('button', { name: 'OK' }).click();
  await expect(home(page, 'Tom Hartley')).toBeVisible();

  await openDeletion(page);
  await expect(page.getByText('Name: Tom Hartley')).toBeVisible();
  await expect(page.getByRole('textbox')).toHaveValue('');
});

test('the deletion of an account is asked for with a reason', async ({ page, backEnd }) => {
  await signIn(page, 'driver');
  await openDeletion(page);
  const request = page.getByRole('button', { name: 'Request Account Deletion' });
  await page.getByRole('textbox').fill(' Retiring  ');
  await expect(page.getByText('11/500 characters')).toBeVisible();
  await expect(request).toBeDisabled();

  await page.getByRole('textbox').fill(' Retiring in May ');
  await request.click();
  await page.getByRole('button', { name: 'Request Deletion' }).click();
  await expect(page.getByText('Your account deletion request has been submitted successfully')).toBeVisible();
  const [{ body }] = await backEnd.expectReceived('POST /api/delete-account');
  expect(body).toEqual({ reason: 'Retiring in May' });
  await expect(request).toBeHidden();
  await expect(page.getByRole('button', { name: 'Switch account' })).toContainText('Tom Hartley');
});
