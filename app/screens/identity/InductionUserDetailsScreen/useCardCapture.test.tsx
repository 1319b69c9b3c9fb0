import { act, renderHook } from '@testing-library/react-native';

import { useCardCapture } from './useCardCapture';

jest.mock('@/platform/PictureCropper', () => ({ PictureCropper: () => null }));
jest.mock('@/platform/textRecognition', () => ({}));
jest.mock('@/platform/camera', () => ({ takeLostPicture: async () => [{ uri: 'file:///lost.jpg' }] }));

test('a photo behind whose camera the phone closed the app goes to the card that it was taken for', async () => {
  const place = { kind: 'tc', side: 'back' } as const;
  const onPhoto = jest.fn();
  const { result } = renderHook(() => useCardCapture(false, onPhoto, place));
  await act(async () => undefined);
  const { uri, onCropped } = result.current.cropper.props;
  expect(uri).toBe('file:///lost.jpg');
  await act(async () => onCropped('file:///cropped.jpg'));
  expect(onPhoto).toHaveBeenCalledWith(place, 'file:///cropped.jpg', []);
});
