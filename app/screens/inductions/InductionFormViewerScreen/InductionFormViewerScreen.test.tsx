import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';

import { apiInstance } from '@/services/api/apiInstance';
import { fakeNetwork } from '@/services/testing/fakeNetwork';
import type { PdfViewProps } from '@/platform/PdfView';
import { store } from '@/store/store';

import { InductionFormViewerScreen } from './';

let mockPdf: PdfViewProps;
jest.mock('@/platform/PdfView', () => ({
  PdfView: (props: PdfViewProps) => {
    mockPdf = props;
    return null;
  },
}));
const mockRoute = { close: jest.fn(), replace: jest.fn() };
jest.mock('@/hooks/useOwnRoute', () => ({ useOwnRoute: () => mockRoute }));

const network = fakeNetwork(apiInstance);
const handbook = { id: 904, sort_id: '7', title: 'Handbook', document_file: 'a.pdf', document_file_url: 'a' };

async function open(params: object, pack: object = handbook) {
  jest.clearAllMocks();
  network.sent = [];
  network.answer = () => ({ body: { status: 200, data: pack } });
  render(
    <Provider store={store}>
      <InductionFormViewerScreen route={{ params }} />
    </Provider>,
  );
  await act(async () => undefined);
}
const tick = () => screen.getByRole('checkbox');
const press = (element: ReturnType<typeof tick>) => act(async () => void fireEvent.press(element));
const turnTo = (page: number) => act(async () => mockPdf.onPage!(page, 3));

test('a document is signed while its last page shows; a refusal leaves everything as it is', async () => {
  await open({ id: 904 });
  await press(tick());
  const save = () => screen.getByRole('button', { name: 'Save' });
  expect(save()).toBeDisabled();
  await turnTo(3);
  expect(save()).toBeEnabled();
  await turnTo(2);
  expect(save()).toBeDisabled();
  expect(screen.getByText('Page 2 of 3. You can save on the last page.')).toBeTruthy();
  await turnTo(3);

  network.answer = () => 'no answer';
  await press(save());
  expect(mockRoute.close).not.toHaveBeenCalled();
  expect(tick()).toBeChecked();
  network.answer = () => ({ body: { status: 400, msg: 'Not yet' } });
  await press(save());
  expect(mockRoute.close).not.toHaveBeenCalled();

  network.answer = () => ({ body: { status: 200 } });
  await press(save());
  expect(mockRoute.close).toHaveBeenCalledTimes(1);
  expect(network.sent.at(-1)).toMatchObject({
    line: 'POST /induction-packs-save',
    body: { induction_pack_id: 904 },
  });
});

test('nobody signs the document of somebody else', async () => {
  await open({ id: '904', userIdParam: '13' });
  expect(network.sent.map(({ line }) => line)).toEqual(['GET /single-induction-pack/904/13']);
  await turnTo(3);
  await press(tick());
  expect(tick()).not.toBeChecked();
  expect(screen.queryByText('Save')).toBeNull();

  await open({ id: '904', userIdParam: '13' }, { ...handbook, is_signed: 1 });
  expect(tick()).toBeChecked();
});

test('a form that was filled in shows in its own screen; without an id nothing is asked for', async () => {
  await open({ id: '900', userIdParam: '13' }, { id: 900, sort_id: '3', is_signed: 1 });
  expect(mockRoute.replace).toHaveBeenCalledWith('InductionFromListItem', {
    id: 900,
    induction_pack_id: '3',
    is_signed: true,
    userIdParam: '13',
  });
  await open({});
  expect(network.sent).toEqual([]);
});
