import { act, fireEvent, render, screen } from '@testing-library/react-native';

import { UserRole } from '@/constants/userRoles';
import { isRouteBuilt, navigate, screens } from '@/navigation';
import type { AccountUser, ClientCompany } from '@/records/account';

import { clientMenu } from './ClientSidebarComponent/clientMenu';
import { MenuDropdowner } from './DrawerShell/MenuDropdowner';
import { reachable, type SidebarMenuItem, type SidebarMenuSection } from './menuRecords';
import { mainMenu } from './SideBarComponent/mainMenu';

jest.mock('@/navigation/navigationRef', () => ({
  ...jest.requireActual('@/navigation/navigationRef'),
  navigate: jest.fn(),
  isRouteBuilt: jest.fn(() => true),
}));

const actions = { openVehicleChecks: jest.fn(), openSignature: jest.fn() };
const main = (user: Partial<AccountUser>) => mainMenu({ id: 5, ...user }, actions);
const client = (user: Partial<AccountUser>) => clientMenu({ id: 5, ...user });

const titles = (menu: SidebarMenuItem[] = []) => menu.map(({ title }) => title);
const entries = (sections: SidebarMenuSection[]) => sections.flatMap(({ menu }) => menu);
const within = (sections: SidebarMenuSection[], title: string) =>
  titles(entries(sections).find(entry => entry.title === title)?.dropMenu);

const company = (settings: Partial<ClientCompany>): ClientCompany => ({ id: 7, ...settings });
const manager = (settings: Partial<ClientCompany>, view_invoice = 0): Partial<AccountUser> => ({
  role: UserRole.Signatory,
  signatory: { id: 3, view_invoice, client: company(settings) },
});
const driver = (is_induction_pack: number): Partial<AccountUser> => ({
  role: UserRole.Driver,
  driver: { id: 3, client: company({ is_induction_pack }) },
});

const last = ['Delete Account', 'Privacy Policy', 'Help'];
const own = ['Tech Support', 'Update Signature', 'Offline Reports Requests', 'Notifications'];
const unsigned = own.filter(title => title !== 'Update Signature');
const work = ['Roadworthiness', 'Fuel & AdBlue', 'Reports'];
const fleet = ['Vehicles', 'Trailers', 'Drivers'];

test.each<[string, Partial<AccountUser>, string[]]>([
  ['guest', { role: UserRole.Guest }, ['Home', 'Community', ...last]],
  [
    'installer',
    { role: UserRole.Installer },
    ['Home', 'Community', 'Customers', 'Signatories', ...fleet, 'Telematics', 'Tech Support', ...last],
  ],
  [
    'driver',
    driver(1),
    [
      'Home',
      'Community',
      ...work,
      'Training Documents',
      'Accident Reports',
      'Inductions',
      'Tacho Infringements & Letters',
      ...own,
      ...last,
    ],
  ],
  [
    'manager who may see invoices',
    manager({ gap_analysis_report: 1 }, 1),
    [
      'Home',
      'Community',
      ...work,
      'Training Documents',
      'Document Centre',
      'Accident Reports',
      'Signatory Reports',
      'Instant Signatory Reports',
      'Traffic',
      ...fleet,
      'Planners',
      'Company Gap Analysis',
      'Telematics',
      ...own,
      'Invoices',
      ...last,
    ],
  ],
  [
    'support',
    { role: UserRole.TechSupport },
    ['Home', 'Community', ...work, 'Accident Reports', ...unsigned, ...last],
  ],
  [
    'company by its role alone',
    { role: UserRole.Client },
    ['Home', 'Community', ...work, 'Accident Reports', ...unsigned, ...last],
  ],
])('the menu of: %s', (_, user, expected) => {
  expect(titles(entries(main(user)))).toEqual(expected);
});

const tacho = ['Tacho Schedules', 'Tacho Instant Downloads', 'Tacho Reports', 'Activity Charts'];
const letters = 'Tacho Infringements & Letters';

test('company settings decide what is in "Traffic"', () => {
  const traffic = (settings: Partial<ClientCompany>) => within(main(manager(settings)), 'Traffic');
  expect(traffic({ is_tacho: 0, vehicle_monitoring: 1 })).toEqual([letters]);
  expect(traffic({ is_induction_pack: 1, vehicle_monitoring: 212222 })).toEqual([
    letters,
    'Signed Inductions',
    'Video Monitoring',
  ]);
  expect(traffic({ is_tacho: 1 })).toEqual([letters, ...tacho]);

  const ofClient = (vehicle_monitoring: number) =>
    within(client({ user_client: company({ vehicle_monitoring }) }), 'Traffic');
  expect(ofClient(1)).toEqual([letters, ...tacho, 'Video Monitoring']);
  expect(ofClient(212222)).toEqual([letters, ...tacho]);
});

test('drivers have inductions where their company uses them', () => {
  const hasThem = (packs: number) => titles(entries(main(driver(packs)))).includes('Inductions');
  expect([hasThem(1), hasThem(0)]).toEqual([true, false]);
});

test('gap analysis needs the role of a client and the company’s setting', () => {
  const hasIt = (role: UserRole, gap_analysis_report: number) =>
    titles(entries(client({ role, user_client: company({ gap_analysis_report }) }))).includes(
      'Company Gap Analysis',
    );
  expect([hasIt(UserRole.Client, 1), hasIt(UserRole.Client, 0), hasIt(UserRole.Signatory, 1)]).toEqual([
    true,
    false,
    false,
  ]);
});

test('screens that this build lacks are not offered, nor groups of nothing else', () => {
  const built = ['VehicleTyreListingScreen', 'MotSearchHistoryScreen', 'DeleteAccountScreen'];
  jest.mocked(isRouteBuilt).mockImplementation(name => built.includes(name));
  const menu = reachable(entries(main(driver(1))));
  expect(titles(menu)).toEqual(['Home', 'Community', 'Reports', 'Update Signature', ...last]);
  expect(titles(menu[2].dropMenu)).toEqual(['Tyre/Wheel Reports', 'MOT & TAX History']);
  expect(titles(menu[2].dropMenu![0].dropMenu)).toEqual(['Vehicle']);
});

describe('an entry', () => {
  const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));
  const shown = () => screen.getAllByText(/./).map(({ props }) => props.children);
  const settle = () => act(() => jest.advanceTimersByTime(1000));
  beforeEach(() => jest.useFakeTimers());

  test('runs the first action that it has', () => {
    const run = jest.fn();
    const first = {
      beforeNavigate: () => run('before'),
      navigate: screens.getUserVehicles,
      onPress: () => run('press'),
    };
    const { rerender } = render(<MenuDropdowner menuItem={{ title: 'Go', ...first }} />);
    press('Go');
    expect(run.mock.calls).toEqual([['before']]);
    expect(navigate).not.toHaveBeenCalled();

    rerender(
      <MenuDropdowner
        menuItem={{ title: 'Go', navigate: screens.getUserVehicles, navigateData: { type: 'x' } }}
      />,
    );
    press('Go');
    expect(navigate).toHaveBeenCalledWith(screens.getUserVehicles, { type: 'x' });

    rerender(<MenuDropdowner menuItem={{ title: 'Go', onPress: () => run('press') }} />);
    press('Go');
    expect(run).toHaveBeenLastCalledWith('press');
  });

  test('opens one inner list at a time and remembers it', () => {
    const inner = (title: string, child: string) => ({ title, dropMenu: [{ title: child }] });
    render(
      <MenuDropdowner
        menuItem={{ title: 'Documents', dropMenu: [inner('Vehicle', 'Plates'), inner('Driver', 'Licence')] }}
      />,
    );
    expect(shown()).toEqual(['Documents']);
    press('Documents');
    press('Vehicle');
    settle();
    expect(shown()).toEqual(['Documents', 'Vehicle', 'Plates', 'Driver']);
    press('Driver');
    press('Documents');
    settle();
    expect(shown()).toEqual(['Documents']);
    press('Documents');
    settle();
    expect(shown()).toEqual(['Documents', 'Vehicle', 'Driver', 'Licence']);
  });
});
