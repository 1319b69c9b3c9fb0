import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';

import { openCamera, openGallery } from '@/platform/camera';

import { useImageUpload } from './useImageUpload';

jest.mock('@/platform/camera', () => ({ openCamera: jest.fn(), openGallery: jest.fn() }));

const media = (fileName: string) => ({ uri: fileName, fileName, type: '', assets: [] });

function Form() {
  const upload = useImageUpload();
  return (
    <>
      {upload.ToastComponent}
      <Text onPress={() => upload.uploadImageModel()}>Add photo</Text>
      <Text onPress={() => upload.uploadImageModel(true)}>Add video</Text>
      <Text onPress={upload.onSelfiePress}>Selfie</Text>
      <Text>photo: {upload.imageData?.fileName ?? 'none'}</Text>
      <Text>video: {upload.videoData?.fileName ?? 'none'}</Text>
      {upload.isImageUploading && <Text>Loading...</Text>}
    </>
  );
}

const press = (text: string) => act(async () => void fireEvent.press(screen.getByText(text)));

test('a cancelled capture leaves the photo that was taken before', async () => {
  render(<Form />);
  jest.mocked(openGallery).mockResolvedValueOnce(media('dent.mp4'));
  await press('Add video');
  await press('Gallery');
  expect(openGallery).toHaveBeenCalledWith(true, false);

  // The last choice was for a video; this one is for a photo again.
  jest.mocked(openCamera).mockResolvedValueOnce(media('dent.jpg'));
  await press('Add photo');
  await press('Camera');
  expect(openCamera).toHaveBeenCalledWith(false, false);
  screen.getByText('photo: dent.jpg');

  jest.mocked(openCamera).mockResolvedValueOnce(undefined);
  await press('Add photo');
  await press('Camera');
  screen.getByText('photo: dent.jpg');
  screen.getByText('video: dent.mp4');
  expect(screen.queryByText('Upload Media')).toBeNull();
});

test('the form knows while a photo is being made', async () => {
  render(<Form />);
  let finish = (_: undefined) => {};
  jest.mocked(openCamera).mockClear();
  jest.mocked(openCamera).mockReturnValueOnce(new Promise(resolve => (finish = resolve)));
  await press('Selfie');
  // A second press, as gloves make it.
  await press('Selfie');
  expect(openCamera).toHaveBeenCalledTimes(1);
  screen.getByText('Loading...');
  await act(async () => finish(undefined));
  expect(screen.queryByText('Loading...')).toBeNull();
});
