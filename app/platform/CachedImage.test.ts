import { Image } from 'expo-image';

import { prefetchPictures } from './CachedImage';

test('pictures are fetched ahead one after the other, and once unless that fails', async () => {
  let running = 0;
  const prefetch = jest.spyOn(Image, 'prefetch').mockImplementation(async address => {
    expect(++running).toBe(1);
    await new Promise(resolve => setTimeout(resolve));
    running--;
    return address !== 'gone';
  });
  await prefetchPictures(['sunrise', null, 'gone', 'sunrise', 'yard']);
  await prefetchPictures(['sunrise', 'gone']);
  expect(prefetch.mock.calls.map(([address]) => address)).toEqual(['sunrise', 'gone', 'yard', 'gone']);
});
