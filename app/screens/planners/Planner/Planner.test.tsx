import { act, render, screen } from '@testing-library/react-native';
import { useImperativeHandle, type ComponentType } from 'react';
import { Provider } from 'react-redux';

import { appConstants } from '@/constants/appConstants';
import { navigate, screens } from '@/navigation';
import { saveBase64ToFile } from '@/platform/downloads';
import { WebPage } from '@/platform/WebPage';
import { account } from '@/services/testing/accounts';
import { setActiveUserData } from '@/store/slices/authSlice';
import { store } from '@/store/store';

import { documentNotFoundScript } from '../bridge/plannerScripts';
import { DriverPlannerView, TrailerPlannerView, VehiclePlanner } from './index';

jest.mock('@/hooks/useOnReturn', () => ({ useOnReturn: jest.fn() }));
jest.mock('@/platform/WebPage', () => ({ WebPage: jest.fn() }));
jest.mock('@/platform/downloads', () => ({ saveBase64ToFile: jest.fn(async () => undefined) }));
jest.mock('@/navigation', () => ({ ...jest.requireActual('@/navigation'), navigate: jest.fn() }));

const runScript = jest.fn();
jest.mocked(WebPage).mockImplementation(function Page({ ref }) {
  useImperativeHandle(ref, () => ({ runScript, reload: jest.fn(), postMessage: jest.fn() }));
  return <></>;
});

beforeEach(() => {
  jest.mocked(navigate).mockClear();
  runScript.mockClear();
});

function open(Planner: ComponentType) {
  render(
    <Provider store={store}>
      <Planner />
    </Provider>,
  );
  const [area] = screen.UNSAFE_root.findAll(({ props }) => props.onLayout);
  const layout = { x: 0, y: 0, width: 390, height: 780 };
  act(() => void area.props.onLayout({ nativeEvent: { layout } }));
  const page = jest.mocked(WebPage).mock.lastCall![0];
  return { ...page, say: (message: unknown) => act(() => page.onMessage?.(JSON.stringify(message))) };
}

test('shows the company of whoever is signed in, a company’s own account included', () => {
  const signIn = (...who: Parameters<typeof account>) =>
    act(() => void store.dispatch(setActiveUserData(account(...who))));
  signIn(21, { signatory: { id: 5, client: { id: 7 } } });
  expect(open(VehiclePlanner).address).toBe(`${appConstants.server}/vehicle-planner-mobile/halwa/7/21`);
  signIn(9, { user_client: { id: 9 } });
  expect(open(DriverPlannerView).address).toBe(`${appConstants.server}/driver-planner-mobile/halwa/9/9`);
});

test.each([
  ['two files, one of which can’t be shown', ['a.pdf', 'b', 'c.png'], ['a.pdf', 'c.png']],
  ['no list at all', null, undefined],
])('views %s', (_, name, paths) => {
  open(VehiclePlanner).say({ type: 'view_doc', id: 'mot', name: JSON.stringify(name) });
  expect(navigate).toHaveBeenCalledWith(screens.fileViewer, expect.objectContaining({ paths, type: 'mot' }));
});

test.each([['[]'], ['["a","null"]']])('says within the page that %s holds no document', name => {
  open(VehiclePlanner).say({ type: 'view_doc', name });
  expect(runScript).toHaveBeenCalledWith(documentNotFoundScript);
  expect(navigate).not.toHaveBeenCalled();
});

test('what isn’t meant for the planner changes nothing', () => {
  const page = open(VehiclePlanner);
  page.onMessage?.('hello');
  for (const message of [null, 5, { type: 'download_doc', url: 'a.pdf' }, { type: 'constructor' }])
    page.say(message);
  for (const name of [undefined, 'a.pdf', '{}']) page.say({ type: 'view_doc', name });
  expect([jest.mocked(navigate), runScript].flatMap(({ mock }) => mock.calls)).toEqual([]);
});

test('signed documents stay in the app', () => {
  const page = open(DriverPlannerView);
  const signed = { type: 'view_doc', name: '["a.pdf"]', read_understood: 'Read', signature: 's.png' };
  page.say(signed);
  page.say({ ...signed, signature: undefined });
  const hidden = jest.mocked(navigate).mock.calls.map(([, params]) => params);
  expect(hidden).toMatchObject([{ isHideDownload: true, signature: 's.png' }, { isHideDownload: false }]);
});

test.each([
  [VehiclePlanner, 'next_service', screens.uploadDocumentCenter, 'service'],
  [VehiclePlanner, 'next_mot', screens.uploadDocumentCenter, ''],
  [TrailerPlannerView, 'next_service', screens.uploadTrailerDocumentCenter, 'service'],
  [TrailerPlannerView, 'next_inspection', screens.uploadTrailerDocumentCenter, ''],
])('%p opens the upload of "%s"', (Planner, id, route, typeParam) => {
  open(Planner).say({ type: 'upload_doc', id, vehicle_id: '9' });
  const params = { vehicleIdParam: '9', vehicleNumberParam: null, typeParam };
  expect(jest.mocked(navigate).mock.calls).toEqual([[route, params]]);
});

test('a driver’s upload names the driver, and an export is saved', () => {
  const page = open(DriverPlannerView);
  page.say({ type: 'upload_doc', id: 'tacho_expiry', driver_id: '5', driver_name: 'Tom Hartley' });
  expect(navigate).toHaveBeenCalledWith(screens.driverDocumentCenterUpload, {
    driverIdParam: '5',
    driverNewIdParam: '5',
    driverNameParam: 'Tom Hartley',
    typeParam: 'document',
    inTypeParam: 'tacho_expiry',
  });
  page.say({ type: 'file_export', filename: 'Plan.xlsx', content: 'UEs=' });
  expect(saveBase64ToFile).toHaveBeenCalledWith('UEs=', 'Plan.xlsx');
});
