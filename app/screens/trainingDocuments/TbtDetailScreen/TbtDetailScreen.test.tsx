import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';

import { UserRole } from '@/constants/userRoles';
import { showAlert } from '@/platform/dialogs';
import type { PdfViewProps } from '@/platform/PdfView';
import { apiInstance } from '@/services/api/apiInstance';
import { account } from '@/services/testing/accounts';
import { fakeNetwork } from '@/services/testing/fakeNetwork';
import { setActiveUserData } from '@/store/slices/authSlice';
import { store } from '@/store/store';

import { TbtDetailScreen } from './';

let mockDocument: PdfViewProps | undefined;

jest.mock('@/platform/PdfView', () => ({
  PdfView: (props: PdfViewProps) => {
    mockDocument = props;
    return null;
  },
}));
jest.mock('@/hooks/useOwnRoute', () => ({ useOwnRoute: () => ({ close: jest.fn() }) }));

const network = fakeNetwork(apiInstance);
const notAssigned = 'This document is not assigned at the moment';

async function open(item: object, users: object[], signature = '') {
  jest.clearAllMocks();
  network.sent = [];
  const list = {
    id: 301,
    document_id: 57,
    document_file: 'a',
    document_file_url: 'a',
    document_users: users,
  };
  network.answer = () => ({ body: { list } });
  const driver = { id: 5, digital_signature_image_url: signature };
  store.dispatch(setActiveUserData(account(11, { role: UserRole.Driver, driver })));
  render(
    <Provider store={store}>
      <TbtDetailScreen route={{ params: { item } }} />
    </Provider>,
  );
  await act(async () => undefined);
}
const isOffered = () => screen.queryByRole('switch') !== null;
const alerts = () => jest.mocked(showAlert).mock.calls.map(([title]) => title);

test.each<[string, object, object[], asked: string, offered: boolean, alerts: string[]]>([
  ['an own one', { document_id: 57, user_id: 11 }, [{ is_assign: 1 }], '57/11', true, []],
  ['that of a driver', { document_id: 57, user_id: 12 }, [{ is_assign: 1 }], '57/12', false, []],
  ['one just assigned', { document_id: '57' }, [{ is_assign: 1 }], '57/11', true, []],
  ['one no longer assigned', { document_id: 57 }, [], '57/11', false, [notAssigned]],
  ['one signed by a driver', { document_id: '57-12' }, [{ is_assign: 1 }], '57/12', false, []],
])('a toolbox talk can be signed by its user alone: %s', async (_, item, users, asked, offered, told) => {
  await open(item, users);
  expect(network.sent.map(({ line }) => line)).toEqual([`GET /getUserDocumentsDetail/${asked}`]);
  expect(isOffered()).toBe(offered);
  expect(alerts()).toEqual(told);
});

test('nobody signs what doesn’t show, nor without a signature of their own', async () => {
  await open({ document_id: 57 }, [{ is_assign: 1 }]);
  expect(screen.getByRole('switch')).toBeDisabled();
  await act(async () => mockDocument?.onShown?.());
  await act(async () => void fireEvent.press(screen.getByRole('switch')));
  expect(alerts()).toEqual(['Please add your digital signature first']);
  expect(screen.getByRole('switch')).not.toBeChecked();
  expect(network.sent).toHaveLength(1);
});

test('what is signed stays signed', async () => {
  await open({ document_id: 57 }, [{ is_assign: 1, read_status: 1, updated_at: 'today', name: 'Tom' }]);
  expect(screen.getByRole('switch')).toBeChecked();
  expect(screen.getByRole('switch')).toBeDisabled();
  expect(screen.getByText('Signed By: Tom')).toBeTruthy();
});
