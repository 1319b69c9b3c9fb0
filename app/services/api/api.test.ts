import { showAlert } from '@/platform/dialogs';
import { isReachable } from '@/platform/reachability';
import { leaveAccount, switchAccount } from '@/store/accounts';
import { leaveCommunity, openCommunity } from '@/store/community';
import { activeUserId } from '@/store/selectors';
import { logoutCurrentAccount, pushOneUserInUserData } from '@/store/slices/authSlice';
import { setComplaintTypes } from '@/store/slices/generalSlice';
import { store } from '@/store/store';

import { authService } from '../authService';
import { account } from '../testing/accounts';
import { fakeNetwork, type FakeAnswer } from '../testing/fakeNetwork';
import { apiInstance, apiInstancePellund, apiInstanceSocial } from './apiInstance';
import { call } from './call';
import { isAccepted, isAcceptedRecord, refusalText } from './refusals';

const network = fakeNetwork(apiInstance);
const refusedToken = { status: 401, body: { message: 'Unauthenticated.' } };
const activeId = () => activeUserId(store.getState());

/** An answer that comes when the test says so. */
function lateAnswer() {
  let give!: (answer: FakeAnswer) => void;
  const answer = new Promise<FakeAnswer>(resolve => (give = resolve));
  return { answer, give };
}

beforeEach(() => {
  jest.clearAllMocks();
  network.sent = [];
  network.answer = () => ({ body: { status: 200 } });
  while (activeId()) leaveAccount(activeId());
  [1, 2, 3].forEach(id => store.dispatch(pushOneUserInUserData(account(id))));
});

describe('a failed call of the main back end', () => {
  const outcome = (answer: FakeAnswer) => {
    network.answer = () => answer;
    return apiInstance.get('/trailers').then(
      response => ['resolves', response?.status],
      failure => ['rejects', failure.response ? 'with the error' : 'with the answer'],
    );
  };

  it.each<[string, FakeAnswer, unknown[]]>([
    ['no answer', 'no answer', ['resolves', undefined]],
    ['a page of HTML', { status: 502, text: '<html>Bad gateway</html>' }, ['resolves', undefined]],
    ['a refused token as HTML', { status: 401, text: '<html></html>' }, ['resolves', undefined]],
    ['an empty body', { status: 500, text: '' }, ['resolves', undefined]],
    ['a public network’s sign-in page', { text: '<html>Welcome</html>' }, ['resolves', undefined]],
    ['null', { status: 422, body: null }, ['resolves', undefined]],
    ['a photo too large for a proxy', { status: 413, text: '<html></html>' }, ['rejects', 'with the error']],
    ['403 with a message', { status: 403, body: { msg: 'Not yours' } }, ['rejects', 'with the answer']],
    ['403 without one', { status: 403, body: {} }, ['rejects', 'with the error']],
    ['refused fields', { status: 422, body: { errors: {} } }, ['rejects', 'with the error']],
    ['a list', { status: 400, body: ['Wrong'] }, ['rejects', 'with the error']],
  ])('%s', async (_, answer, expected) => {
    expect(await outcome(answer)).toEqual(expected);
    expect(activeId()).toBe(3);
  });

  it.each<[FakeAnswer, string]>([
    [{ status: 403, body: { msg: 'Not yours' } }, 'Not yours'],
    [
      { status: 422, body: { message: 'Invalid', errors: { a: ['One', 'Two'], b: ['Three'] } } },
      'One\nTwo\nThree',
    ],
    [{ body: { status: 400, message: 'Account disabled' } }, 'Account disabled'],
    [{ body: { status: 422, data: {}, errors: { status: ['A check is open.'] } } }, 'A check is open.'],
    [{ body: { status: 400, data: [], message: 'Too late' } }, 'Too late'],
    [{ body: { status: 400, data: { msg: 'Taken' } } }, 'Taken'],
    [{ body: { data: { errors: ['Too many litres', 'No date'] } } }, 'Too many litres\nNo date'],
    [{ body: { data: { errors: [{ status: 404, detail: 'No such vehicle' }] } } }, 'No such vehicle'],
    [{ status: 404, body: { detail: 'No such post' } }, 'No such post'],
    [
      { status: 413, text: '<html>Too large</html>' },
      'This is too large to be sent. Please use fewer or smaller files.',
    ],
    [{ status: 413, body: { message: 'At most 20 MB' } }, 'At most 20 MB'],
    ['no answer', ''],
  ])('says to the user what %j says', async (answer, text) => {
    network.answer = () => answer;
    const save = call({ path: '/trailers', body: {}, accept: 'http', check: isAccepted });
    expect(refusalText(await save.catch(reason => reason))).toBe(text);
  });

  it('keeps errors of the app itself from the user', () =>
    expect(refusalText(new TypeError("Cannot read properties of undefined (reading 'driver')"))).toBe(''));
});

it.each<[unknown, boolean]>([
  [null, true],
  [{ message: 'Saved', data: { errors: [] }, errors: {} }, true],
  [{ status: 201 }, true],
  [{ status: 'active' }, true],
  [{ status: 422 }, false],
  [{ status: '422' }, false],
  [{ status: 'Failed' }, false],
  [{ errors: { name: ['Required'] } }, false],
  [{ data: { errors: ['Required'] } }, false],
  [{ message: 'Unauthenticated.' }, false],
])('takes %j under HTTP 200 for a save: %s', async (body, isSaved) => {
  network.answer = () => ({ body });
  const save = call({ path: '/trailers', body: {}, accept: 'http', check: isAccepted });
  const outcome = await save.then(
    () => true,
    () => false,
  );
  expect(outcome).toBe(isSaved);
});

it('leaves a saved record its own status', () => {
  expect([{ status: '0' }, { status: 0 }].map(isAcceptedRecord)).toEqual([true, true]);
  expect(isAcceptedRecord({ status: 400 })).toBe(false);
});

it('gives failures of the other back ends the shapes that their callers expect', async () => {
  const social = fakeNetwork(apiInstanceSocial);
  social.answer = () => ({ status: 404, body: { message: 'No such post' } });
  await expect(apiInstanceSocial.get('/post')).rejects.toMatchObject({
    status: 404,
    message: 'No such post',
  });
  social.answer = () => ({ status: 500, body: {} });
  await expect(apiInstanceSocial.get('/post')).rejects.toMatchObject({ message: 'Error occurred.' });
  social.answer = () => 'no answer';
  await expect(apiInstanceSocial.get('/post')).rejects.toEqual({ message: 'No response from server' });
  const signInPage = { text: '<html>Welcome</html>' };
  social.answer = () => signInPage;
  await expect(apiInstanceSocial.get('/post')).rejects.toEqual({ message: 'No response from server' });

  const telematics = fakeNetwork(apiInstancePellund);
  telematics.answer = () => signInPage;
  await expect(apiInstancePellund.get('/vehicle_schedule')).rejects.toThrow('no JSON');
  telematics.answer = () => ({ status: 401, body: { message: 'Unauthenticated.' } });
  await expect(apiInstancePellund.get('/vehicle_schedule')).rejects.toMatchObject({
    response: { status: 401 },
  });
  expect(activeId()).toBe(3);
});

describe('a refused token', () => {
  it('signs its account out once, however many requests come back refused', async () => {
    const last = lateAnswer();
    network.answer = ({ line }) => (line.endsWith('/slow') ? last.answer : refusedToken);
    const slow = apiInstance.get('/slow');
    const burst = await Promise.allSettled(['/a', '/b', '/c'].map(path => apiInstance.get(path)));
    expect(burst.map(result => result.status)).toEqual(['rejected', 'rejected', 'rejected']);
    expect(store.getState().auth.allLoggedInUsers.map(({ user }) => user.id)).toEqual([1, 2]);

    last.give(refusedToken);
    await expect(slow).rejects.toBeDefined();
    expect(activeId()).toBe(1);
    expect(showAlert).toHaveBeenCalledTimes(1);
    expect(showAlert).toHaveBeenCalledWith(
      'Unauthorized Access',
      'You need to be authenticated to proceed, please login again.',
    );
  });

  it('is told once a visit to the drivers’ network is over', async () => {
    openCommunity();
    network.answer = () => refusedToken;
    await apiInstance.get('/trailers').catch(() => undefined);
    expect(showAlert).not.toHaveBeenCalled();
    leaveCommunity();
    openCommunity();
    leaveCommunity();
    expect(showAlert).toHaveBeenCalledTimes(1);
  });

  it.each<[string, FakeAnswer, number]>([
    ['told by the message alone', { status: 500, body: { message: 'Unauthenticated.' } }, 1],
    ['in a successful answer', { body: { message: 'Unauthenticated.' } }, 3],
  ])('%s', async (_, answer, remaining) => {
    network.answer = () => answer;
    await apiInstance.get('/trailers').catch(() => undefined);
    expect(activeId()).toBe(remaining);
  });

  it('is not what a wrong password for a further account means', async () => {
    network.answer = () => ({ status: 401, body: { message: 'Wrong password' } });
    await expect(authService.loginViaEmailPassword('driver', 'wrong')).rejects.toBeDefined();
    expect(activeId()).toBe(3);
    expect(showAlert).not.toHaveBeenCalled();
  });
});

it('sends the token of the active account, and none when nobody is signed in', async () => {
  await apiInstance.get('/trailers');
  switchAccount(account(1));
  await apiInstance.get('/trailers');
  [1, 2, 3].forEach(id => store.dispatch(logoutCurrentAccount(id)));
  await apiInstance.get('/trailers');
  expect(network.sent.map(({ headers }) => headers.Authorization)).toEqual([
    'Bearer token-3',
    'Bearer token-1',
    undefined,
  ]);
});

describe('a call', () => {
  const keep = () => store.dispatch(setComplaintTypes([{ id: 1, title: 'Fuel card' }]));

  it('keeps nothing for an account that has left meanwhile', async () => {
    const { answer, give } = lateAnswer();
    network.answer = () => answer;
    const drivers = call({ path: '/drivers', accept: 'body', keep });
    switchAccount(account(1));
    give({ body: { status: 200 } });
    await expect(drivers).resolves.toEqual({ status: 200 });
    expect(store.getState().general.complaintTypes).toEqual([]);
  });

  it('sends nothing once another account has taken over', async () => {
    jest.mocked(isReachable).mockImplementationOnce(async () => {
      switchAccount(account(1));
      return true;
    });
    await expect(call({ path: '/forms', accept: 'answer', probe: true })).rejects.toBeUndefined();
    expect(network.sent).toEqual([]);
  });

  it('signs a further account in although the active one was refused meanwhile', async () => {
    const { answer, give } = lateAnswer();
    network.answer = ({ line }) => (line === 'POST /login' ? answer : refusedToken);
    const login = authService.loginViaEmailPassword('driver', 'right');
    await apiInstance.get('/trailers').catch(() => undefined);
    give({ body: { status: 200, ...account(4) } });
    await login;
    expect(activeId()).toBe(4);
  });

  it.each<[string, FakeAnswer]>([
    ['accepted', { body: { status: 200 } }],
    ['refused', { body: { status: 400 } }],
    ['failed', { status: 422, body: {} }],
  ])('raises the busy flag until it is %s', async (_, answer) => {
    const isLoading = () => store.getState().app.isLoading;
    network.answer = () => {
      expect(isLoading()).toBe(true);
      return answer;
    };
    await call({ path: '/trailers', accept: 'body', busy: true }).catch(() => undefined);
    expect(network.sent).toHaveLength(1);
    expect(isLoading()).toBe(false);
  });

  it('sends nothing that asks for the network first while there is none', async () => {
    jest.mocked(isReachable).mockResolvedValueOnce(false);
    await expect(call({ path: '/forms', accept: 'answer', probe: true })).rejects.toBe(true);
    expect(network.sent).toEqual([]);
  });
});
