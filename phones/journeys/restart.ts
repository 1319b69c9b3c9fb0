import assert from 'node:assert/strict';

import { ownCheck } from '../../backend/journeys';
import type { Device } from '../device/device';
import { onAndroid, onBothPhones, openCheck, openMenu, pictureOf, signIn, submitCheck } from '../journey';
import type { Phone } from '../phone';

// Phones with little memory end apps in the background. For Android, that includes an app that has opened the camera.

const isFiled = ({ records }: Device, text: string) =>
  [...records.values()].some(record => record.includes(text));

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
  await phone.until('What the photo is for, on the device', () => isFiled(device, 'photographedId'));
  takePhoto();

  const restarted = journey.restart();
  await restarted.see('View photo');
  const [, { picture }] = await submitCheck(restarted, journey);
  assert.equal(picture, pictureOf(device.photos[0]));
});

onAndroid('the video behind whose camera the app was ended is in the accident report', async journey => {
  const { phone, device } = journey;
  const openReport = async (started: Phone) => {
    await openMenu(started, 'Accident Reports', 'Workshop Accident');
    await started.press('Add Report');
  };
  await signIn(phone, 'driver');
  await openReport(phone);
  device.camera.isHeld = true;
  await phone.press('Add video');
  await phone.press('Camera');
  const takeVideo = await phone.until('The camera', () => device.camera.take);
  phone.leave();
  await phone.until('What is being taken, on the device', () => isFiled(device, '"taking":"video"'));
  takeVideo();

  const restarted = journey.restart();
  await openReport(restarted);
  // Only an empty field asks for a video twice.
  const asks = () => restarted.texts().filter(text => text === 'Add video');
  await restarted.until('The video', () => asks().length === 1);
});

onBothPhones('a phone that starts without a signal is registered for notifications later', async journey => {
  const { device, backEnd, restart } = journey;
  device.isOffline = true;
  const phone = restart();
  await phone.see('Get Started');
  device.isOffline = false;
  await signIn(phone, 'driver');
  await phone.see('Slide to Clock in');
  phone.leave();
  phone.comeBack();
  const tokens = () => backEnd.received('POST /api/save/fcm/token').map(({ body }) => body);
  await phone.until('The token', () =>
    tokens().some(body => (body as { token: string }).token === 'push-token'),
  );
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
