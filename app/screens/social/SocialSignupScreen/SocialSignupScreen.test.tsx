import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';

import { DarkModeProvider } from '@/hooks/useDarkMode';
import { navigate } from '@/navigation';
import { apiInstanceSocial } from '@/services/api';
import { fakeNetwork, type FakeAnswer } from '@/services/testing/fakeNetwork';
import { store } from '@/store/store';

import { SocialSignupScreen } from './index';
import { cleanEmail, cleanName, normalName, rules, type Person } from './rules';

const mockIsFocused = jest.fn(() => true);
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useNavigation: () => ({ isFocused: mockIsFocused }),
}));
jest.mock('@/navigation', () => ({ ...jest.requireActual('@/navigation'), navigate: jest.fn() }));

const eve: Person = {
  full_name: 'Eve Hill',
  email: 'eve@example.test',
  password: 'lorries1',
  confirm_password: 'lorries1',
};

test.each<[Partial<Person>, string | undefined]>([
  [{}, undefined],
  [{ full_name: 'E ' }, 'Full name must be at least 2 characters long'],
  [{ email: 'eve@example' }, 'Please enter a valid email address'],
  [{ password: 'lorries', confirm_password: 'lorries' }, 'Password must be at least 8 characters long'],
  [{ confirm_password: '' }, 'Confirm password is required'],
  [{ confirm_password: 'Lorries1' }, 'Passwords do not match'],
])('with %j the form says %p', (changes, message) => {
  expect(rules.find(({ isMet }) => !isMet({ ...eve, ...changes }))?.message).toBe(message);
});

test('names and addresses are taken as the network keeps them', () => {
  expect(normalName(cleanName('Eve2  O’Hill '))).toBe('Eve OHill');
  expect(cleanEmail(' EVE@Example.test')).toBe('eve@example.test');
});

describe('the address is checked before the second step', () => {
  const network = fakeNetwork(apiInstanceSocial);
  const type = (label: string, text: string) => fireEvent.changeText(screen.getByLabelText(label), text);

  /** Fills the form and presses the button at once. The test answers the check of the address. */
  async function submit() {
    let settle!: (answer: FakeAnswer) => void;
    const answered = new Promise<FakeAnswer>(resolve => (settle = resolve));
    network.answer = () => answered;
    render(
      <Provider store={store}>
        <DarkModeProvider>
          <SocialSignupScreen />
        </DarkModeProvider>
      </Provider>,
    );
    type('Full Name', eve.full_name);
    type('Email', eve.email);
    type('Password', eve.password);
    type('Confirm Password', eve.confirm_password);
    fireEvent.press(screen.getByRole('button', { name: 'Create Account' }));
    await act(() => jest.advanceTimersByTimeAsync(500));
    expect(navigate).not.toHaveBeenCalled();
    return (answer: FakeAnswer) =>
      act(async () => {
        settle(answer);
        await jest.advanceTimersByTimeAsync(0);
      });
  }

  beforeEach(() => {
    jest.useFakeTimers();
    jest.clearAllMocks();
    network.sent = [];
  });
  afterEach(() => jest.useRealTimers());

  test.each<[string, FakeAnswer, boolean]>([
    ['is free', { body: {} }, true],
    ['is taken', { status: 409, body: {} }, false],
    ['can’t be checked, which marks nothing', 'no answer', true],
  ])('one that %s', async (_, how, goesOn) => {
    const answer = await submit();
    await answer(how);
    expect(navigate).toHaveBeenCalledTimes(goesOn ? 1 : 0);
    expect(screen.queryAllByText('Email is already taken')).toHaveLength(goesOn ? 0 : 1);
    expect(network.sent).toHaveLength(1);
  });

  test('a late answer leads nowhere once something was changed or another screen is open', async () => {
    const answer = await submit();
    type('Full Name', 'Eve Moor');
    await answer({ body: {} });
    mockIsFocused.mockReturnValueOnce(false);
    fireEvent.press(screen.getByRole('button', { name: 'Create Account' }));
    expect(navigate).not.toHaveBeenCalled();
    fireEvent.press(screen.getByRole('button', { name: 'Create Account' }));
    expect(jest.mocked(navigate).mock.calls[0][1]).toMatchObject({ form: { full_name: 'Eve Moor' } });
  });
});
