import { appConstants } from '@/constants/appConstants';

import { checkStoreVersion } from './storeVersion';

test('a store that never answers keeps nobody from the app for longer than five seconds', async () => {
  jest.useFakeTimers();
  jest.replaceProperty(appConstants, 'iosVersionLookUp', 'https://store.test/lookup');
  globalThis.fetch = jest.fn(
    (_, options) =>
      new Promise((_resolve, reject) =>
        options!.signal!.addEventListener('abort', () => reject(new Error())),
      ),
  );
  const version = checkStoreVersion();
  jest.advanceTimersByTime(5000);
  await expect(version).resolves.toBeUndefined();
});
