import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';

import { generalService } from '@/services/generalService';
import { account } from '@/services/testing/accounts';
import { switchAccount } from '@/store/accounts';
import { setComplaintTypes } from '@/store/slices/generalSlice';
import { store } from '@/store/store';

import { CreateTicketScreen } from '.';

jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useNavigation: () => ({ addListener: () => () => undefined, isFocused: () => true }),
}));
jest.mock('@/platform/camera', () => ({}));
jest.mock('@/platform/VideoPlayer', () => ({ VideoPlayer: () => null }));

const types = [{ id: 1, title: 'App problem' }];

test('ticket types that could not be loaded are asked for again when the field is opened', async () => {
  switchAccount(account(11));
  const load = jest.spyOn(generalService, 'getComplaintTypes').mockRejectedValueOnce(undefined);
  load.mockImplementationOnce(async () => {
    store.dispatch(setComplaintTypes(types));
    return types;
  });
  render(
    <Provider store={store}>
      <CreateTicketScreen />
    </Provider>,
  );
  await act(async () => {});
  await act(async () => void fireEvent.press(screen.getByLabelText(/^Ticket Type/)));
  expect(load).toHaveBeenCalledTimes(2);
  expect(screen.getByText('App problem')).toBeTruthy();
});
