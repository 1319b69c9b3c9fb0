import { act, renderHook } from '@testing-library/react-native';
import { Provider } from 'react-redux';

import { resetTo } from '@/navigation';
import { showAlert } from '@/platform/dialogs';
import { socialService } from '@/services/socialService';
import { setSocialAuthResponse } from '@/store/slices/socialSlice';
import { store } from '@/store/store';

import { usePageSwitch } from './usePageSwitch';

let mockIsInFront = true;
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useNavigation: () => ({ isFocused: () => mockIsInFront }),
}));
jest.mock('@/navigation/navigationRef', () => ({
  ...jest.requireActual('@/navigation/navigationRef'),
  resetTo: jest.fn(),
}));

type Answer = Awaited<ReturnType<typeof socialService.getUserInfo>>;

/** The list of pages. The test answers each switch. */
function openPages() {
  jest.clearAllMocks();
  mockIsInFront = true;
  store.dispatch(setSocialAuthResponse({ access_token: 'ann', user: { id: 7 } }));
  const answers = new Map<unknown, (answer: Answer) => void>();
  jest
    .spyOn(socialService, 'getUserInfo')
    .mockImplementation(({ user_id }) => new Promise(resolve => answers.set(user_id, resolve)));
  const { result } = renderHook(() => usePageSwitch(7), {
    wrapper: ({ children }) => <Provider store={store}>{children}</Provider>,
  });
  return {
    press: (page: number) => act(() => result.current.switchTo(page)),
    answer: (page: number, token?: string) =>
      act(async () => answers.get(page)?.({ user: { id: page, is_page: 1, access_token: token } })),
  };
}

const acting = () => store.getState().social.socialAuth;

test('of two pages the one pressed last acts, and its token isn’t kept with its record', async () => {
  const { press, answer } = openPages();
  press(70);
  press(71);
  await answer(71, 'page 71');
  await answer(70, 'page 70');
  expect(acting()).toEqual({ access_token: 'page 71', token_type: 'bearer', user: { id: 71, is_page: 1 } });
  expect(resetTo).toHaveBeenCalledTimes(1);
  expect(store.getState().social.loggedInAuth?.access_token).toBe('ann');
});

test('a switch that comes after the user has left changes nothing', async () => {
  const { press, answer } = openPages();
  press(70);
  mockIsInFront = false;
  await answer(70, 'page 70');
  expect([acting().access_token, jest.mocked(resetTo).mock.calls]).toEqual(['ann', []]);
});

test('without a token nobody acts as the page', async () => {
  const { press, answer } = openPages();
  press(70);
  await answer(70);
  expect(acting().access_token).toBe('ann');
  expect(showAlert).toHaveBeenCalledWith('Error', 'Failed to switch page. Please try again.');
});
