import { expect, filedOnDevice, signIn, test } from './journey';

test('a driver signs in and is still signed in after a restart, with no secret in plain storage', async ({
  page,
  backEnd,
}) => {
  await signIn(page, 'driver');
  await expect(page.getByText('Slide to Clock in')).toBeVisible();

  const [{ body: login }] = backEnd.received('POST /api/login');
  expect(login).toEqual({ email: 'driver', password: 'demo1234', device_id: expect.any(String) });
  const [{ account, body: token }] = await backEnd.expectReceived('POST /api/save/fcm/token');
  expect(account).toBe('driver');
  expect(token).toMatchObject({ device_id: (login as { device_id: string }).device_id });

  await expect.poll(async () => (await filedOnDevice(page))['root/auth']).toContain('Tom Hartley');
  const filed = JSON.stringify(await filedOnDevice(page));
  expect(filed).not.toContain('demo1234');
  expect(filed).not.toContain('standin.');

  await page.reload();
  await expect(page.getByText('Slide to Clock in')).toBeVisible();
  expect(backEnd.received('POST /api/login')).toHaveLength(1);
});

test('a refused login says why', async ({ page, backEnd }) => {
  backEnd.answerNext('POST /api/login', { answer: { status: 400, message: 'Account disabled' } });
  await signIn(page, 'driver');
  await expect(page.getByText('Account disabled')).toBeVisible();
});
