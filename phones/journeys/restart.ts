import assert from 'node:assert/strict';

import { ownCheck } from '../../backend/journeys';
import { onAndroid, onBothPhones, openCheck, pictureOf, signIn, submitCheck } from '../journey';

// Phones with little memory end apps in the background. For Android, that includes an app that has opened the camera.

onAndroid('the photo behind whose camera the app was ended is in the report', async journey => {
  const { phone, device } = journey;
  await openCheck(journey);
  await phone.press('Okay', 0);
  await phone.press('Not Okay', 1);
  await phone.fill('Report Defect', 'Blade torn');
  device.camera.isHeld = true;
  await phone.press('Upload Image');
  await phone.press('Camera');
  const takePhoto = await phone.until('The camera', () => device.camera.take);
  phone.leave();
  await phone.until('What the photo is for, on the device', () =>
    [...device.records.values()].some(record => record.includes('photographedId')),
  );
  takePhoto();

  const restarted = journey.restart();
  await restarted.see('View photo');
  const [, { picture }] = await submitCheck(restarted, journey);
  assert.equal(picture, pictureOf(device.photos[0]));
});

onBothPhones('a notification whose tap starts the app opens its record', async journey => {
  const { phone, device, standIn, backEnd, restart } = journey;
  const { report } = ownCheck(standIn);
  await signIn(phone, 'driver');
  await phone.see('Slide to Clock in');
  const data = { title: 'Report closed', type: 'defect_report', type_id: String(report.id) };
  phone.emit('rnfb_messaging_message_received', { data });
  device.tapped = await phone.until('A notification', () => device.tray[0]);

  const restarted = restart();
  await restarted.see('Driver Defect Detail');
  await restarted.until(
    'Its record',
    () => backEnd.received(`GET /api/v3/driver-defect-reports/${report.id}`).length,
  );
  assert.deepEqual(device.tray, []);
});
