import { expect, test } from './journey';

test('the app starts, and starts again without a network', async ({ page, standIn, network }) => {
  await page.goto('/');
  await expect(page.getByText('Drovik').first()).toBeVisible();
  expect(await page.evaluate(() => fetch('/reachable').then(answer => answer.ok))).toBe(true);

  await network.off();
  expect(await page.evaluate(() => navigator.onLine)).toBe(false);
  expect(await page.evaluate(() => fetch('/reachable').catch(() => 'cut'))).toBe('cut');
  await page.reload();
  await expect(page.getByText('Drovik').first()).toBeVisible();

  await network.on();
  expect(await page.evaluate(() => fetch('/reachable').then(answer => answer.ok))).toBe(true);
});
