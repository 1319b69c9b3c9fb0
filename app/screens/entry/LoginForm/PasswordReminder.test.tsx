import { fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';

import { addLoginDetail } from '@/store/slices/appSlice';
import { store } from '@/store/store';

import { PasswordReminder } from './PasswordReminder';

beforeAll(() =>
  ['tom@fairbeck.example', 'Tomasz', 'aisha', 'TOMASZ'].forEach(username =>
    store.dispatch(addLoginDetail({ username, password: 'secret' })),
  ),
);

test.each([
  ['to', []],
  ['TOM', ['tom@fairbeck.example', 'TOMASZ']],
  ['beck', ['tom@fairbeck.example']],
  ['tomorrow', []],
])('"%s" brings up %j', (typed, offered) => {
  const onSelect = jest.fn();
  render(
    <Provider store={store}>
      <PasswordReminder username={typed} onSelect={onSelect} />
    </Provider>,
  );
  screen.queryAllByRole('button').forEach(row => fireEvent.press(row));
  expect(onSelect.mock.calls.map(([{ username }]) => username)).toEqual(offered);
});
