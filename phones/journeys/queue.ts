import assert from 'node:assert/strict';

import type { SentRequest } from '../device/natives';
import { onBothPhones, openCheck, reportInstantDefect, signIn } from '../journey';

const isCached = (path: string) => path.includes('/cache/');

onBothPhones(
  'without a signal, a defect waits with its photo, though the system clears its cache',
  async journey => {
    const { phone, device, backEnd, restart } = journey;
    await signIn(phone, 'driver');
    const isThere = ({ line, status }: SentRequest) => line.startsWith('GET /api/forms') && status === 200;
    await phone.until('What a yard without signal needs', () => phone.requests.some(isThere));
    device.isOffline = true;
    await reportInstantDefect(journey);
    [...device.files.keys()].filter(isCached).forEach(path => device.files.delete(path));

    const restarted = restart();
    await restarted.see('Slide to Clock in');
    device.isOffline = false;
    restarted.emit('netInfo.networkStatusDidChange', { type: 'wifi', isConnected: true, details: {} });
    const [{ parts = [] }] = await restarted.until('The report', () => {
      const received = backEnd.received('POST /api/instant-save-report');
      return received.length > 0 && received;
    });
    assert.equal(parts.find(({ name }) => name === 'image[0]')?.file?.size, device.photos[0].length);
    // Nothing is left of what has arrived.
    await restarted.until('An empty device', () => ![...device.files.keys()].some(path => !isCached(path)));
  },
);

onBothPhones('a full phone keeps a check in its form until it can be sent', async journey => {
  const { phone, device, backEnd } = journey;
  const submit = async () => {
    await phone.press('Submit Report');
    await phone.press('Ok');
  };
  await openCheck(journey);
  await phone.press('Okay', 0);
  await phone.press('Okay', 1);
  device.isFull = true;
  device.isOffline = true;
  await submit();
  await phone.see(/^This phone has no room to keep the report/);
  await phone.press('OK');
  device.isOffline = false;
  await phone.press('Ok');
  await phone.see(/^Report Submitted/);
  assert.equal(backEnd.received('POST /api/save-report-v2').length, 1);
});
