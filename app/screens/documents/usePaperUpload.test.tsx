import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';

import { toasts } from '@/platform/toasts';

import { usePaperUpload } from './usePaperUpload';

jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useIsFocused: () => true,
}));

test('the form shows how far its papers are, and whoever has left it is told how it went', async () => {
  let [store, refuse, move] = [() => {}, (_: object) => {}, (_: number) => {}];
  const request = (onProgress: typeof move) =>
    new Promise<void>((resolve, reject) => {
      [store, refuse, move] = [resolve, reject, onProgress];
    });
  function Form() {
    const { send, progress, messageModal } = usePaperUpload();
    const failed = 'Failed to submit MOT document';
    return (
      <>
        <Text
          onPress={() =>
            send({
              about: 'AB12 CDE',
              request,
              done: 'MOT uploaded successfully!',
              onRead: jest.fn(),
              failed,
              keep,
            })
          }
        >
          Upload
        </Text>
        <Text>{progress}</Text>
        {messageModal}
      </>
    );
  }
  const keep = jest.fn();
  const tooLarge = { status: 422, message: 'File too large' };

  render(<Form />);
  fireEvent.press(screen.getByText('Upload'));
  screen.getByText('Uploading...');
  await act(async () => move(40));
  screen.getByText('Uploading... 40 %');
  await act(async () => refuse(tooLarge));
  screen.getByText('File too large');
  expect(toasts.get()).toEqual([]);

  for (const [end, text] of [
    [() => refuse(tooLarge), 'AB12 CDE: Failed to submit MOT document\nFile too large'],
    [() => store(), 'AB12 CDE: MOT uploaded successfully!'],
  ] as const) {
    const { unmount } = render(<Form />);
    fireEvent.press(screen.getByText('Upload'));
    unmount();
    await act(async () => end());
    expect(toasts.get().at(-1)).toMatchObject({ text });
  }
});
