import { act, renderHook } from '@testing-library/react-native';

import { navigate, screens } from '@/navigation';
import { showAlert } from '@/platform/dialogs';
import { isReachable } from '@/platform/reachability';
import { apiInstance } from '@/services/api/apiInstance';
import { fakeNetwork, type FakeAnswer } from '@/services/testing/fakeNetwork';

import { useVehicleIssues } from './useVehicleIssues';

jest.mock('@/navigation', () => ({ ...jest.requireActual('@/navigation'), navigate: jest.fn() }));
const mockIsFocused = jest.fn(() => true);
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useNavigation: () => ({ isFocused: mockIsFocused }),
}));

const network = fakeNetwork(apiInstance);
const vehicle = { id: 5, vehicle_number: 'AB12CDE', flag: 1 };

async function press(flag: number, answer: FakeAnswer = { body: { issues: [] } }) {
  jest.mocked(showAlert).mockClear();
  jest.mocked(navigate).mockClear();
  network.answer = () => answer;
  const { result } = renderHook(useVehicleIssues);
  await act(() => result.current.openVehicle({ ...vehicle, flag }));
  expect(result.current.loadingId).toBeUndefined();
  const [title, text, buttons] = jest.mocked(showAlert).mock.calls[0] ?? [];
  return { title, text, buttons: buttons?.map(button => button.text), follow: buttons?.[1]?.onPress };
}

test('a vehicle without issues is followed at once, one with issues from their list', async () => {
  await press(0);
  expect(navigate).toHaveBeenCalledWith(screens.main.assetDetailModal, {
    item: expect.objectContaining({ id: 5 }),
    isLive: true,
    isHideDate: true,
  });
  const { title, text, follow } = await press(1, { body: { issues: ['MOT due', ''] } });
  expect([title, text]).toEqual(['Vehicle Alert (AB12CDE)', '1. MOT due\n2. Unknown issue']);
  expect(navigate).not.toHaveBeenCalled();
  follow?.();
  expect(navigate).toHaveBeenCalledWith(screens.main.assetDetailModal, {
    item: expect.objectContaining({ id: 5 }),
    isLive: true,
    isHideDate: true,
  });
});

test.each<[string, FakeAnswer, string, string[]]>([
  ['nothing is wrong any more', { body: { issues: [] } }, 'Vehicle Issues', ['Cancel', 'Live Tracking']],
  [
    'one of several is left',
    { body: { issues: { 2: 'MOT due' } } },
    'Vehicle Alert (AB12CDE)',
    ['Cancel', 'Live Tracking'],
  ],
  ['the server fails', { status: 500, body: { message: 'Server error' } }, 'Error', ['ok']],
  ['the server fails in the body alone', { body: { status: 500 } }, 'Error', ['ok']],
  ['no answer comes', 'no answer', 'Error', ['ok']],
])('%s', async (_, answer, title, buttons) => {
  expect(await press(1, answer)).toMatchObject({ title, buttons });
});

test('without a network nothing is asked; who has left the map is told nothing', async () => {
  network.sent = [];
  jest.mocked(isReachable).mockResolvedValueOnce(false);
  expect(await press(1)).toMatchObject({ title: 'No Internet', buttons: ['ok'] });
  expect(network.sent).toEqual([]);

  mockIsFocused.mockReturnValueOnce(false);
  expect((await press(1)).title).toBeUndefined();
});
