import { act, render } from '@testing-library/react-native';
import { Provider } from 'react-redux';

import { DarkModeProvider } from '@/hooks/useDarkMode';
import { open, screens } from '@/navigation';
import { checkStoreVersion, type StoreVersion } from '@/platform/storeVersion';
import { store } from '@/store/store';

import { LoaderScreen } from '.';

jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useIsFocused: () => true,
}));
jest.mock('@/navigation', () => ({ ...jest.requireActual('@/navigation'), open: jest.fn() }));
jest.mock('@/platform/storeVersion', () => ({ checkStoreVersion: jest.fn() }));

beforeEach(() => {
  jest.useFakeTimers();
  jest.mocked(open).mockClear();
});
afterEach(() => jest.useRealTimers());

test.each<[string, Promise<StoreVersion | undefined>, boolean]>([
  ['has not answered yet', new Promise(() => undefined), true],
  ['wants an update', Promise.resolve({ isNeeded: true, storeUrl: '' }), false],
])('a start whose app store %s', async (_, version, leadsOn) => {
  jest.mocked(checkStoreVersion).mockReturnValue(version);
  render(
    <Provider store={store}>
      <DarkModeProvider>
        <LoaderScreen />
      </DarkModeProvider>
    </Provider>,
  );
  await act(async () => jest.advanceTimersByTime(1000));
  expect(open).not.toHaveBeenCalled();
  await act(async () => jest.advanceTimersByTime(1000));
  expect(jest.mocked(open).mock.calls).toEqual(leadsOn ? [[[screens.loginStack]]] : []);
});
