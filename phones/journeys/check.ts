import assert from 'node:assert/strict';

import { onBothPhones, openCheck, pictureOf, reportInstantDefect, signIn, submitCheck } from '../journey';

onBothPhones('a whole check is submitted, with a defect and its photo', async journey => {
  const { phone, device } = journey;
  await openCheck(journey);
  await phone.press('Okay', 0);
  await phone.press('Not Okay', 1);
  await phone.fill('Report Defect', 'Blade torn');
  await phone.press('Upload Image');
  await phone.press('Camera');
  await phone.see('View photo');
  const answers = await submitCheck(phone, journey);
  assert.deepEqual(
    answers.map(({ action, description, picture }) => [action, description, picture]),
    [
      ['yes', '', ''],
      ['no', 'Blade torn', pictureOf(device.photos[0])],
    ],
  );
});

onBothPhones('an instant defect is sent with its photo, as a form', async ({ phone, device, backEnd }) => {
  await signIn(phone, 'driver');
  await reportInstantDefect({ phone });
  const [{ parts = [] }] = backEnd.received('POST /api/instant-save-report');
  const [photo] = device.photos;
  assert.deepEqual(
    parts.filter(({ name }) => name.endsWith('[0]')),
    [
      { name: 'question[0]', value: 'Steering' },
      { name: 'answer[0]', value: 'Loose' },
      { name: 'image[0]', file: { name: 'reportImage0.jpg', type: 'image/jpeg', size: photo.length } },
    ],
  );
});
