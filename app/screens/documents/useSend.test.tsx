import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';

import { toasts } from '@/platform/toasts';

import { useSend } from './useSend';

jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useIsFocused: () => true,
}));

test('papers that are refused after their form was left are not taken for stored', async () => {
  let refuse = (_: object) => {};
  const request = () => new Promise((_, reject) => (refuse = reject));
  function Form() {
    const { send, messageModal } = useSend();
    const failed = 'Failed to submit MOT document';
    return (
      <>
        <Text onPress={() => send({ request, done: 'Done', onRead: jest.fn(), failed })}>Upload</Text>
        {messageModal}
      </>
    );
  }
  const tooLarge = { status: 422, message: 'File too large' };

  const { unmount } = render(<Form />);
  fireEvent.press(screen.getByText('Upload'));
  await act(async () => refuse(tooLarge));
  screen.getByText('File too large');
  expect(toasts.get()).toEqual([]);

  fireEvent.press(screen.getByText('OK'));
  fireEvent.press(screen.getByText('Upload'));
  unmount();
  await act(async () => refuse(tooLarge));
  expect(toasts.get()).toMatchObject([{ text: 'Failed to submit MOT document\nFile too large' }]);
});
