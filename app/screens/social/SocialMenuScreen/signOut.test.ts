import { navigate, navigationRef, socialScreens } from '@/navigation';
import { apiInstanceSocial } from '@/services/api';
import { fakeNetwork, type FakeAnswer } from '@/services/testing/fakeNetwork';
import { setActiveProfile, setSocialAuthResponse } from '@/store/slices/socialSlice';
import { store } from '@/store/store';

import { signOut } from './signOut';

jest.mock('@/navigation', () => ({
  ...jest.requireActual('@/navigation'),
  navigate: jest.fn(),
  navigationRef: { getCurrentRoute: jest.fn() },
}));

const network = fakeNetwork(apiInstanceSocial);
const ann = { access_token: 'ann', user: { id: 7 } };

test.each<[string, string, FakeAnswer, boolean]>([
  ['the welcome page is in front', socialScreens.dashboard, { body: {} }, true],
  ['the sign-up is open by then', socialScreens.signup, { body: {} }, false],
  ['nobody answers', socialScreens.dashboard, 'no answer', false],
])('a page’s person is signed out; the sign-in opens or not: %s', async (_, route, answer, opens) => {
  jest.mocked(navigate).mockClear();
  network.sent = [];
  network.answer = () => answer;
  jest.mocked(navigationRef.getCurrentRoute).mockReturnValue({ key: route, name: route });
  store.dispatch(setSocialAuthResponse(ann));
  store.dispatch(setActiveProfile({ access_token: 'page', user: { id: 70, is_page: 1 } }));

  const signedOut = signOut();
  expect(store.getState().social).toMatchObject({
    socialAuth: { access_token: '' },
    loggedInAuth: { access_token: '' },
  });
  await signedOut;
  expect(network.sent[0].headers.Authorization).toBe('ann');
  expect(jest.mocked(navigate).mock.calls).toEqual(opens ? [[socialScreens.login]] : []);
});

test('whoever has signed in meanwhile stays on their feed', async () => {
  jest.mocked(navigate).mockClear();
  const { dashboard } = socialScreens;
  jest.mocked(navigationRef.getCurrentRoute).mockReturnValue({ key: dashboard, name: dashboard });
  network.answer = () => {
    store.dispatch(setSocialAuthResponse({ access_token: 'ben', user: { id: 9 } }));
    return { body: {} };
  };
  await signOut();
  expect(navigate).not.toHaveBeenCalled();
});
