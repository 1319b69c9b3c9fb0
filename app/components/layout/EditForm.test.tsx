import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { AppState } from 'react-native';
import { Provider } from 'react-redux';

import { store } from '@/store/store';

import { EditForm } from './EditForm';
import { EditRecord } from './EditRecord';

const mockClose = jest.fn();
jest.mock('@/hooks/useOwnRoute', () => ({ useOwnRoute: () => ({ close: mockClose }) }));

test('a form that is back after a long absence waits for its photo and its save before it loads anew', async () => {
  jest.useFakeTimers();
  const listen = jest.spyOn(AppState, 'addEventListener');
  const load = jest.fn(async () => ({ name: 'Moorgate', status: 'active' }));
  let accept = () => {};
  const send = () => new Promise<undefined>(resolve => (accept = () => resolve(undefined)));
  const form = (isWaiting: boolean) => (
    <Provider store={store}>
      <EditRecord title="Edit Customer" id={7} load={load}>
        {stored => (
          <EditForm
            noun="customer"
            id={7}
            name={stored.name}
            saveText="Submit"
            inactive="inactive"
            editable
            stored={stored}
            rules={[]}
            fieldsOf={() => [{ key: 'name', label: 'Name' }]}
            isWaiting={isWaiting}
            send={send}
          />
        )}
      </EditRecord>
    </Provider>
  );
  const comeBack = () =>
    act(async () => {
      const tell = (state: 'background' | 'active') =>
        listen.mock.calls.forEach(([, follow]) => follow(state));
      tell('background');
      jest.setSystemTime(Date.now() + 3_600_000);
      tell('active');
    });

  render(form(true));
  await screen.findByLabelText('Name');
  fireEvent.changeText(screen.getByLabelText('Name'), 'Moorgate Timber');
  await comeBack();
  expect(load).toHaveBeenCalledTimes(1);
  await act(async () => screen.rerender(form(false)));
  expect(load).toHaveBeenCalledTimes(2);
  expect(screen.getByLabelText('Name')).toHaveProp('value', 'Moorgate Timber');

  await act(async () => void fireEvent.press(screen.getByRole('button', { name: 'Submit' })));
  await comeBack();
  await act(async () => accept());
  expect(mockClose).toHaveBeenCalledTimes(1);
  expect(load).toHaveBeenCalledTimes(2);
});
