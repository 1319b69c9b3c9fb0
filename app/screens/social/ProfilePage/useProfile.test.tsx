import { act, renderHook } from '@testing-library/react-native';
import { Provider } from 'react-redux';

import { apiInstanceSocial } from '@/services/api';
import { fakeNetwork } from '@/services/testing/fakeNetwork';
import { setSocialAuthResponse, updateSocialAuthUser } from '@/store/slices/socialSlice';
import { store } from '@/store/store';

import { useProfile } from './useProfile';

jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useNavigation: () => ({ addListener: () => () => undefined }),
}));

const network = fakeNetwork(apiInstanceSocial);
const named = (id: number, full_name: string) => ({ id, full_name });

test.each([
  ['one’s own profile is there at once, and shows what was saved', 7, 'Ann Reed', 'Ann Hill'],
  ['somebody else’s is loaded first, and stays as it was', 9, undefined, 'Ben Cole'],
])('loaded anew without success, %s', async (_, user_id, atOnce, shown) => {
  store.dispatch(setSocialAuthResponse({ access_token: 'ann', user: named(7, 'Ann Reed') }));
  network.answer = () => ({ body: { user: named(user_id, user_id === 7 ? 'Ann Reed' : 'Ben Cole') } });
  const { result } = renderHook(() => useProfile(user_id), {
    wrapper: ({ children }) => <Provider store={store}>{children}</Provider>,
  });
  expect(result.current.profile?.user.full_name).toBe(atOnce);
  await act(async () => undefined);

  network.answer = () => 'no answer';
  act(() => void store.dispatch(updateSocialAuthUser(named(7, 'Ann Hill'))));
  await act(async () => result.current.reload());
  expect(result.current).toMatchObject({ hasFailed: true, profile: { user: { full_name: shown } } });

  network.answer = () => ({ body: { user: named(user_id, 'Changed elsewhere') } });
  await act(async () => result.current.reload());
  expect(result.current.profile?.user.full_name).toBe('Changed elsewhere');
});
