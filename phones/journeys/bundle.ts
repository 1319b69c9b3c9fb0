import assert from 'node:assert/strict';
import { test } from 'node:test';

import { buildHermesBundleAsync } from '@expo/metro-config/build/serializer/exportHermes';

import { createDevice } from '../device/device';
import { onBothPhones, platforms, signIn } from '../journey';
import { readBundle, startApp } from '../phone';

/** Each module makes the start longer. Modules of the packages that `bundle/movements.ts` replaces aren't counted. */
const mostBeforeHome = 1200;

onBothPhones('the way to a driver’s home takes few of the modules', async ({ phone, device }) => {
  await phone.see('Get Started');
  const { ran: beforeLogin } = phone.modules;
  await signIn(phone, 'driver');
  await phone.see('Slide to Clock in');
  const { ran, ids } = phone.modules;
  const counts = `${beforeLogin} modules run before the login, ${ran} of ${ids.length} before a driver's home`;
  console.log(`${device.platform}: ${counts} (at most ${mostBeforeHome})`);
  assert(ran <= mostBeforeHome, counts);
});

for (const platform of platforms) {
  test(`${platform}: every native part that the scripts ask for is linked`, () => {
    const phone = startApp(createDevice(platform), 'http://127.0.0.1:1');
    phone.runAllModules();
    phone.end();
    assert.equal([...phone.missing].join(), '', 'No linked package brings these.');
  });

  test(`${platform}: the phones’ own compiler accepts the scripts`, async () => {
    const { filename, code } = readBundle(platform);
    await buildHermesBundleAsync({ projectRoot: process.cwd(), filename, code, map: null });
  });
}
