import { act, fireEvent, render, screen } from '@testing-library/react-native';

import { connections } from '@/services/checkNetwork/connections';

import { PostPhoto } from './PostPhoto';

const tell = (event: string, nativeEvent = {}) =>
  fireEvent(screen.getByLabelText('A lorry'), event, { nativeEvent });

test('a photo tells how much of it is there, and is loaded again with the next connection', () => {
  render(<PostPhoto uri="https://social.test/1.jpg" label="A lorry" style={{ width: 100, height: 100 }} />);
  // Until the server has told the photo's size, there is no percentage.
  expect(screen.getByLabelText('Loading photo')).not.toHaveTextContent(/%/);

  tell('progress', { loaded: 420, total: 1000 });
  expect(screen.getByLabelText('Loading photo')).toHaveTextContent('42%');

  tell('error');
  expect(screen.getByLabelText('Photo not loaded')).toHaveTextContent('0%');

  act(() => connections.set(connections.get() + 1));
  tell('loadStart');
  expect(screen.getByLabelText('Loading photo')).toHaveTextContent('0%');
  tell('load');
  expect(screen.queryByRole('progressbar')).toBeNull();
});
