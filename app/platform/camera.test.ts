import { launchCameraAsync, launchImageLibraryAsync, requestCameraPermissionsAsync } from 'expo-image-picker';

import { openCamera, openGallery } from './camera';
import { showAlert } from './dialogs';

jest.mock('expo-image-picker', () => ({
  ...jest.requireActual('expo-image-picker'),
  launchCameraAsync: jest.fn(),
  launchImageLibraryAsync: jest.fn(),
  requestCameraPermissionsAsync: jest.fn(async () => ({ granted: true })),
}));
jest.mock('expo-media-library', () => ({}));
jest.mock('./imageEditing', () => ({
  editPicture: async (uri: string) => ({ uri: uri.replace('HEIC', 'jpg'), base64: 'AAAA' }),
}));

beforeEach(() => {
  jest.clearAllMocks();
  jest.useFakeTimers({ advanceTimers: 100 });
});

const mostBytes = 62914560;
const picked = (asset: object) => ({ canceled: false, assets: [{ uri: 'file:///cache/1.mp4', ...asset }] });

test.each([
  { duration: 60000, fileSize: mostBytes, isAccepted: true },
  // The camera stops a little after its minute.
  { duration: 60040, fileSize: 1, isAccepted: true },
  { duration: 61000, fileSize: 1, isAccepted: false },
  { duration: 1000, fileSize: mostBytes + 1, isAccepted: false },
])('a video of $duration ms and $fileSize bytes: $isAccepted', async ({ isAccepted, ...video }) => {
  jest.mocked(launchImageLibraryAsync).mockResolvedValue(picked(video) as never);
  const media = await openGallery(true);
  expect(media?.uri).toBe(isAccepted ? '/cache/1.mp4' : undefined);
  expect(showAlert).toHaveBeenCalledTimes(isAccepted ? 0 : 1);
});

test('a photo comes with its content, as the JPEG that it has become', async () => {
  const photo = { uri: 'file:///cache/1.HEIC', fileName: 'IMG_7.HEIC', mimeType: 'image/heic' };
  jest.mocked(launchCameraAsync).mockResolvedValue(picked(photo) as never);
  expect(await openCamera()).toMatchObject({
    uri: '/cache/1.jpg',
    base64: 'AAAA',
    type: 'image/jpeg',
    fileName: 'IMG_7.jpg',
    fileSize: 3,
  });
});

test('neither a refusal nor a broken picker fails', async () => {
  jest.mocked(launchCameraAsync).mockRejectedValue(new Error('no camera'));
  expect(await openCamera()).toBeUndefined();
  expect(showAlert).not.toHaveBeenCalled();

  jest.mocked(requestCameraPermissionsAsync).mockResolvedValue({ granted: false } as never);
  expect(await openCamera()).toBeUndefined();
  expect(showAlert).toHaveBeenCalledWith('Camera permission denied or not available');
});
