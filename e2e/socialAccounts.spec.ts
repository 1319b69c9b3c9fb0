import { demoPassword } from '../backend/domains/accounts';
import {
  chooseFiles,
  expect,
  filedOnDevice,
  logIn,
  loseAnswers,
  ownCheck,
  press,
  signIn,
  tapNotification,
  test,
} from './journey';

test.use({ clockStart: '2025-07-15T12:00:00Z' });

const availability = 'POST /ai/social_username_email_availability';

test('a driver without any account joins the network, and is still in it after a restart', async ({
  page,
  backEnd,
}) => {
  /** The earlier forms below have fields of the same names. */
  const fill = (name: string, text: string) => page.getByPlaceholder(name, { exact: true }).last().fill(text);
  await page.goto('/');
  await page.getByText('Get Started').click();
  for (const name of ['Community', 'Continue', 'SIGN UP', 'Create Account']) await press(page, name);
  for (const field of ['Full name', 'Email', 'Password', 'Confirm password'])
    await expect(page.getByText(`${field} is required`, { exact: true })).toBeVisible();

  await fill('Full Name', 'Eve2  Hill ');
  await fill('Email', 'EVE@Example.test');
  await fill('Password', 'lorries1');
  await fill('Confirm Password', 'lorries2');
  await expect(page.getByText('Passwords do not match')).toBeVisible();
  await fill('Confirm Password', 'lorries1');
  await press(page, 'Create Account');

  await expect(page.getByText('Profile Setup')).toBeVisible();
  await fill('Username', 'Eve_Hill');
  await expect(page.getByText('✓ Available')).toBeVisible();
  const asked = backEnd.received(availability).map(({ parts }) => parts);
  expect(asked).toEqual(['eve@example.test', 'eve_hill'].map(value => [{ name: 'username', value }]));

  const create = page.getByRole('button', { name: 'Create Account' }).last();
  await expect(create).toBeDisabled();
  await press(page, 'Select Profile Picture');
  await chooseFiles(page, 'Choose from Gallery');
  await loseAnswers(page, 'ai/social_signup');
  await create.click();
  await expect(page.getByText('No response from server')).toBeVisible();
  await press(page, 'OK');
  await create.click();

  const home = page.getByRole('tab', { name: 'Home' });
  await expect(home).toBeVisible();
  const [{ parts = [], headers }] = await backEnd.expectReceived('POST /ai/social_signup');
  expect(headers).not.toHaveProperty('authorization');
  expect(parts.map(({ name, value, file }) => [name, value ?? file?.type])).toEqual([
    ['full_name', 'Eve Hill'],
    ['username', 'eve_hill'],
    ['email', 'eve@example.test'],
    ['password', 'lorries1'],
    ['confirm_password', 'lorries1'],
    ['description', ''],
    ['dob', ''],
    ['phone', ''],
    ['country', ''],
    ['profile_pic', 'image/jpeg'],
  ]);
  await expect.poll(async () => (await filedOnDevice(page))['root/social']).toContain('Eve Hill');
  await page.reload();
  await expect(home).toBeVisible();
});

test('a driver visits the network with the fleet account, and a notification leads back', async ({
  page,
  backEnd,
  standIn,
}) => {
  const { report } = ownCheck(standIn);
  const fleetHome = page.getByText('Slide to Clock in');
  const feed = page.getByRole('tab', { name: 'Home' });

  await signIn(page, 'driver');
  // The login screen has a "Community", too.
  await expect(fleetHome).toBeVisible();
  for (const name of ['Community', 'Continue', 'Continue with Drovik', /^Tom Hartley/])
    await press(page, name);
  await expect(feed).toBeVisible();
  const [{ parts = [] }] = backEnd.received('POST /ai/social_signup');
  expect(parts.slice(-3)).toEqual([
    { name: 'password', value: demoPassword },
    { name: 'confirm_password', value: demoPassword },
    { name: 'drovik', value: '1' },
  ]);

  await press(page, 'Menu');
  await press(page, 'Drovik');
  await expect(fleetHome).toBeVisible();
  await press(page, 'Community');
  const compose = () => page.getByRole('tab', { name: 'Create' }).click();
  const caption = page.getByPlaceholder("What's happening?");
  await compose();
  await caption.fill('Half a post');
  await tapNotification(page, { type: 'defect_report', type_id: String(report.id) });
  await expect(page.getByText('Driver Defect Detail')).toBeVisible();
  await press(page, 'Back');
  await expect(fleetHome).toBeVisible();

  await press(page, 'Community');
  await compose();
  await expect(caption).toHaveValue('Half a post');
  await caption.fill('Half a post more');
  await expect.poll(async () => (await filedOnDevice(page))['root/social']).toContain('Half a post more');
  // As if the phone had closed the app behind its camera.
  await page.reload();
  await compose();
  await expect(caption).toHaveValue('Half a post more');

  await press(page, 'Cancel');
  await press(page, 'Menu');
  await press(page, 'Drovik');
  await press(page, /Tom Hartley/);
  await press(page, 'Logout');
  await logIn(page, 'driver2');
  await press(page, 'Community');
  await expect(page.getByText("There's a Community")).toBeVisible();
  expect(backEnd.received('POST /ai/social_logout').map(({ account }) => account)).toEqual(['driver']);
});

test('a token that is refused during a visit ends that too, and an advert half written is found again', async ({
  page,
  backEnd,
}) => {
  const join = ['Community', 'Continue', 'Continue with Drovik', /^Tom Hartley/];
  const beginAdvert = ['Menu', 'Jobs', 'Post a job'];
  const title = page.getByLabel('Job Title');
  const fleetHome = page.getByText('Slide to Clock in');
  await signIn(page, 'driver');
  await expect(fleetHome).toBeVisible();
  for (const name of join) await press(page, name);
  await expect(page.getByRole('tab', { name: 'Home' })).toBeVisible();
  await expect.poll(async () => (await filedOnDevice(page))['root/social']).toContain('Tom Hartley');

  backEnd.answerNext('GET /api/get-user-data', { status: 401, answer: { message: 'Unauthenticated.' } });
  let refuse = () => {};
  const isWritten = new Promise<void>(resolve => (refuse = resolve));
  await page.route('**/get-user-data', route => isWritten.then(() => route.continue()));
  await page.reload();
  for (const name of beginAdvert) await press(page, name);
  await title.fill('Night driver');
  refuse();
  await expect(page.getByText('Unauthorized Access')).toBeVisible();
  for (const name of ['OK', 'Continue', 'Drovik APP']) await press(page, name);

  await logIn(page, 'driver');
  await expect(fleetHome).toBeVisible();
  for (const name of [...join, ...beginAdvert]) await press(page, name);
  await expect(title).toHaveValue('Night driver');
});
