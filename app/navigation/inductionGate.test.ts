import { ScreenTypes } from '@/constants/screenTypes';
import { UserRole } from '@/constants/userRoles';
import { showAlert } from '@/platform/dialogs';
import { toasting } from '@/platform/toasts';
import { apiInstance } from '@/services/api/apiInstance';
import { account } from '@/services/testing/accounts';
import { fakeNetwork, type FakeAnswer } from '@/services/testing/fakeNetwork';
import type { AccountUser, DriverProfile } from '@/records/account';
import { setActiveUserData } from '@/store/slices/authSlice';
import { store } from '@/store/store';

import { openInductions, openVehicleChecks } from './inductionGate';
import { isRouteBuilt, navigate } from './navigationRef';

jest.mock('./navigationRef', () => ({
  navigate: jest.fn(),
  isRouteBuilt: jest.fn(() => true),
  navigationRef: { getCurrentRoute: jest.fn() },
}));

jest.mock('@/platform/toasts');

const network = fakeNetwork(apiInstance);
const setBusy = jest.fn();

const details: Partial<DriverProfile> = {
  digital_signature_image_url: 'signature.png',
  cpc_card_image_url: 'cpc.png',
  tacho_card_image_url: 'tacho.png',
  driving_license_image_url: 'licence.png',
  driver_license_number: 'HARTL609124TA99H',
  driving_license_expiry: '01-02-2030',
  driver_card_number: 'DB12000000000000',
  tacho_expiry: '01-02-2030',
  dqc_number: 'CPC4401507',
  dqc_expiry: '01-02-2030',
};
const driver = (packs: number, signed: number, changes: Partial<AccountUser> = {}): Partial<AccountUser> => ({
  role: UserRole.Driver,
  selfie: 'selfie.png',
  is_all_indction_pack_signed: signed,
  driver: { id: 1, ...details, client: { id: 7, is_induction_pack: packs } },
  ...changes,
});
const fresh = (user: Partial<AccountUser>): FakeAnswer => ({
  body: { status: 200, user: { id: 1, ...user } },
});

beforeEach(() => {
  jest.clearAllMocks();
  network.sent = [];
});

const vehicles = 'GetUserVehicles';
const question = 'Please sign all of your mandatory inductions before doing driver checks.';
const again = 'Please try again later';

test.each<[string, Partial<AccountUser>, FakeAnswer | undefined, unknown]>([
  ['a manager', { role: UserRole.Signatory, is_all_indction_pack_signed: 0 }, undefined, vehicles],
  ['a driver of a company without packs', driver(0, 0), undefined, vehicles],
  ['a driver who has signed', driver(1, 1), undefined, vehicles],
  ['a driver who has just signed', driver(1, 0), fresh(driver(1, 1)), vehicles],
  ['a driver who has not', driver(1, 0), fresh(driver(1, 0)), question],
  ['a driver without a network', driver(1, 0), 'no answer', again],
  ['a driver whom the back end fails', driver(1, 0), { status: 500, body: {} }, again],
  ['a driver whom it refuses', driver(1, 0), { body: { status: 400 } }, again],
])('%s asks for vehicle checks', async (_, user, answer, expected) => {
  store.dispatch(setActiveUserData(account(1, user)));
  if (answer) network.answer = () => answer;

  await openVehicleChecks(ScreenTypes.InstantDDR, setBusy);
  expect(network.sent.map(({ line }) => line)).toEqual(answer ? ['GET /get-user-data'] : []);
  expect(setBusy.mock.calls.flat()).toEqual(answer ? [true, false] : []);
  expect(jest.mocked(navigate).mock.calls).toEqual(
    expected === vehicles ? [[vehicles, { type: 'InstantDDRScreen' }]] : [],
  );
  expect(jest.mocked(showAlert).mock.calls.map(([, message]) => message)).toEqual(
    expected === question ? [question] : [],
  );
  expect(jest.mocked(toasting.showToast).mock.calls.flat()).toEqual(expected === again ? [again] : []);
});

test('"Sign Now" goes by what the back end has just told', async () => {
  store.dispatch(setActiveUserData(account(1, driver(1, 0))));
  network.answer = () => fresh(driver(1, 0, { selfie: '' }));
  const press = () => openVehicleChecks(undefined, setBusy);
  await Promise.all([press(), press()]);
  expect(showAlert).toHaveBeenCalledTimes(1);
  const [signNow, cancel] = jest.mocked(showAlert).mock.calls[0][2]!;
  expect([signNow.text, cancel.text]).toEqual(['Sign Now', 'Cancel']);
  signNow.onPress!();
  expect(navigate).toHaveBeenCalledWith('InductionUserDetailsScreen');
});

test('"Sign Now" isn’t offered where it would lead nowhere', async () => {
  store.dispatch(setActiveUserData(account(1, driver(1, 0))));
  network.answer = () => fresh(driver(1, 0));
  jest.mocked(isRouteBuilt).mockReturnValueOnce(false);
  await openVehicleChecks(undefined, setBusy);
  expect(jest.mocked(showAlert).mock.calls[0][2]!.map(({ text }) => text)).toEqual(['Cancel']);
});

test('inductions wait for every detail of the driver', () => {
  const opened = (user?: Partial<AccountUser>) => {
    openInductions(user && { id: 1, ...user });
    return jest.mocked(navigate).mock.lastCall![0];
  };
  expect(opened(driver(1, 0))).toBe('InductionFormListingScreen');
  const lacking = Object.keys(details).map(field => ({ id: 1, ...details, [field]: '' }));
  for (const record of [undefined, ...lacking])
    expect(opened(driver(1, 0, { driver: record }))).toBe('InductionUserDetailsScreen');
  expect(opened(driver(1, 0, { selfie: undefined }))).toBe('InductionUserDetailsScreen');
});
