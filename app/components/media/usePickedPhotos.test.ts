import { act, renderHook } from '@testing-library/react-native';

import { pickPictures } from '@/platform/camera';

import { usePickedPhotos } from './usePickedPhotos';

jest.mock('@/platform/camera', () => ({ pickPictures: jest.fn() }));

const photo = (name: string) => ({ uri: `file:///${name}`, name, type: 'image/jpeg' });

test('photos are added up to the limit, and a failure leaves those that are there', async () => {
  const onFailure = jest.fn();
  const { result } = renderHook(() => usePickedPhotos(3, onFailure));
  const pick = () => act(async () => result.current.pick?.('gallery'));

  jest.mocked(pickPictures).mockResolvedValueOnce([photo('a'), photo('b')]);
  await pick();
  jest.mocked(pickPictures).mockRejectedValueOnce(new Error('no gallery'));
  await pick();
  expect(onFailure).toHaveBeenCalledWith('gallery');
  expect(pickPictures).toHaveBeenLastCalledWith(expect.objectContaining({ most: 1 }));

  // Some galleries give more photos than they are asked for.
  jest.mocked(pickPictures).mockResolvedValueOnce([photo('c'), photo('d')]);
  await pick();
  expect(result.current.photos.map(({ name }) => name)).toEqual(['a', 'b', 'c']);
  expect(result.current.pick).toBeUndefined();

  act(() => result.current.remove(result.current.photos[1]));
  expect(result.current.photos.map(({ name }) => name)).toEqual(['a', 'c']);
});
