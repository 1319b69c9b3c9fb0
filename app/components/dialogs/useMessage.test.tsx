import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';

import { useMessage } from './useMessage';

let mockIsFocused = true;
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useIsFocused: () => mockIsFocused,
}));

const leave = jest.fn();

function Form() {
  const { showMessage, messageModal } = useMessage();
  return (
    <>
      <Text onPress={() => showMessage('Success', 'MOT uploaded successfully!', leave)}>Accept</Text>
      <Text onPress={() => showMessage('Error', 'File too large')}>Refuse</Text>
      {messageModal}
    </>
  );
}

test('a message that comes while the user is elsewhere waits, and leads on once', () => {
  mockIsFocused = false;
  const { rerender } = render(<Form />);
  fireEvent.press(screen.getByText('Accept'));
  expect(screen.queryByText('MOT uploaded successfully!')).toBeNull();

  mockIsFocused = true;
  rerender(<Form />);
  const ok = screen.getByText('OK');
  act(() => {
    fireEvent.press(ok);
    fireEvent.press(ok);
  });
  expect(leave).toHaveBeenCalledTimes(1);
  expect(screen.queryByText('MOT uploaded successfully!')).toBeNull();

  fireEvent.press(screen.getByText('Refuse'));
  fireEvent.press(screen.getByText('OK'));
  expect(leave).toHaveBeenCalledTimes(1);
});
