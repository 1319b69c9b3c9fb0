import { button, chooseFiles, expect, press, signIn, test } from './journey';

test('an installer adds a customer, once the company number is known to be free', async ({
  page,
  backEnd,
}) => {
  await signIn(page, 'installer');
  await press(page, 'Customers');
  await expect(page.getByRole('button', { name: 'Active: 3' })).toBeVisible();
  await expect(page.getByRole('button', { name: 'InActive: 1' })).toBeVisible();
  await press(page, 'Add Customer');
  await page.getByLabel('Name', { exact: true }).fill('Ines Duarte');
  await page.getByLabel('Company Name').fill('Skipton Cider');
  await page.getByLabel('Customer Email').fill('ines@skipton.example');
  await page.getByLabel('Customer Password').fill('apples24');
  const number = page.getByLabel('Company Number');
  await number.fill('sc-12 3');
  await expect(number).toHaveValue('sc123');
  await expect(page.getByText('Available', { exact: true })).toBeVisible();
  await backEnd.expectReceived('GET /api/check-company-number/sc123');

  const submit = page.getByRole('button', { name: 'Submit' });
  await expect(submit).toBeEnabled();
  await number.press('End');
  await number.press('4');
  await expect(submit).toBeDisabled();
  await expect(submit).toBeEnabled();
  await press(page, 'Add photo');
  await chooseFiles(page, 'Gallery');
  await expect(page.getByLabel('Remove photo')).toBeVisible();
  const refuse = backEnd.holdNext('POST /api/create-client', { status: 500 });
  await submit.click();
  await press(page, 'Back');
  await expect(submit).toBeHidden();
  refuse();
  await expect(page.getByText('Skipton Cider was not saved.')).toBeVisible();
  await press(page, 'Add Customer');
  await submit.click();
  await expect(page.getByText('Customer created successfully')).toBeVisible();
  const [, { parts = [] }] = await backEnd.expectReceived('POST /api/create-client', 2);
  expect(parts[0]).toMatchObject({ name: 'image', file: { name: 'clientImage0.jpg' } });
  expect(parts.slice(1)).toEqual([
    { name: 'name', value: 'Ines Duarte' },
    { name: 'company_name', value: 'Skipton Cider' },
    { name: 'company_number', value: 'sc1234' },
    { name: 'email', value: 'ines@skipton.example' },
    { name: 'address', value: '' },
    { name: 'password', value: 'apples24' },
    { name: 'confirm_password', value: '' },
  ]);
  await expect(page.getByRole('button', { name: 'Active: 4' })).toBeVisible();
  await expect(page.getByText('Skipton Cider (active)')).toBeVisible();
});

test('a customer comes back into use only with a reason, and may get a new logo', async ({
  page,
  backEnd,
}) => {
  await signIn(page, 'installer');
  await press(page, 'Customers');
  await press(page, 'InActive: 1');
  await expect(page.getByText('Moorgate Timber')).toHaveCount(0);
  await press(page, 'Edit');
  const name = page.getByLabel('Name', { exact: true });
  await expect(name).toHaveValue('George');
  await expect(name).not.toBeEditable();

  await page.getByRole('radio', { name: 'Active', exact: true }).click();
  await page.getByLabel('Reason').fill('  ');
  await press(page, 'Submit');
  await expect(page.getByText('Enter reason that why you are changing the status')).toBeVisible();
  await page.getByLabel('Reason').fill('New contract');
  await press(page, 'Add photo');
  await chooseFiles(page, 'Gallery');
  await expect(page.getByLabel('Remove photo')).toBeVisible();
  expect(backEnd.received('POST /api/update-client/10')).toEqual([]);
  // What is refused after the form was left is there again.
  const refuse = backEnd.holdNext('POST /api/update-client/10', { status: 500 });
  await press(page, 'Submit');
  await press(page, 'Back');
  await expect(button(page, 'Submit')).toBeHidden();
  refuse();
  await expect(page.getByText(/ was not saved/)).toBeVisible();
  await press(page, 'Edit');
  await expect(page.getByLabel('Remove photo')).toBeVisible();
  await press(page, 'Submit');
  const [, { parts = [] }] = await backEnd.expectReceived('POST /api/update-client/10', 2);
  expect(parts[0]).toMatchObject({ name: 'image', file: { name: 'clientImage0.jpg', type: 'image/jpeg' } });
  expect(parts.slice(-2)).toEqual([
    { name: 'status', value: 'active' },
    { name: 'reasonText', value: 'New contract' },
  ]);
  await expect(page.getByText('Customer updated successfully')).toBeVisible();
});

test('a company adds a signatory to itself; what was refused stays in the form', async ({
  page,
  backEnd,
}) => {
  await signIn(page, 'client');
  await press(page, 'Menu');
  await press(page, 'Signatories');
  await press(page, 'Add Signatory');
  await expect(page.getByText('Select Customer')).toHaveCount(0);
  await page.getByLabel('First Name').fill('Joan');
  await page.getByLabel('Last Name').fill('Reed');
  await page.getByLabel('Signatory Email').fill('joan.reed@fairbeck.example');
  await page.getByLabel('Password', { exact: true }).fill('harvest9');

  const errors = { email: ['The email is taken.'], password: ['The password is too short.'] };
  backEnd.answerNext('POST /api/create-signatory', { status: 422, answer: { status: 422, errors } });
  await press(page, 'Submit');
  await expect(page.getByText('The email is taken. The password is too short.')).toBeVisible();
  await expect(page.getByLabel('First Name')).toHaveValue('Joan');

  backEnd.answerNext('GET /api/signatories*', { status: 401, answer: { message: 'Unauthenticated.' } });
  await press(page, 'Submit');
  const requests = await backEnd.expectReceived('POST /api/create-signatory', 2);
  expect(requests[1].parts?.map(({ name, value }) => [name, value])).toEqual([
    ['name', 'Joan'],
    ['last_name', 'Reed'],
    ['client_id', ''],
    ['client_name', ''],
    ['driver_name', ''],
    ['email', 'joan.reed@fairbeck.example'],
    ['password', 'harvest9'],
    ['confirm_password', ''],
    ['client_id', '7'],
  ]);
  await expect(page.getByText('Unauthorized Access')).toBeVisible();
  await press(page, 'OK');
  await expect(page.getByPlaceholder('Username')).toBeVisible();
});
