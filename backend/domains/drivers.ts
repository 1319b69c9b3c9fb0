import { UserRole } from '@/constants/userRoles';

import { byId, nextId, notFound, ok, paged, refusal, refuseFields } from '../core/answers';
import { withinDays, write } from '../core/clock';
import type { Call, Routes } from '../core/routes';
import type { World } from '../world';
import { fullName, newDriverFacts, type Account } from './accounts';
import { companyRecord, demoCompanyId } from './companies';
import { driverPapers } from './papers';

/** A working day: from clocking in to clocking out. */
export type Shift = { driverId: number; from: Date; to?: Date };

type Driver = Account & Required<Pick<Account, 'driver'>>;

export const visibleDrivers = (world: World, account: Account, clientId?: unknown): Driver[] => {
  const company = account.company_id ?? (clientId ? Number(clientId) : undefined);
  return world.accounts.filter(
    (person): person is Driver =>
      person.role === UserRole.Driver &&
      Boolean(person.driver) &&
      (!company || person.company_id === company),
  );
};

function driverRecord(world: World, driver: Driver) {
  const company = companyRecord(byId(world.companies, driver.company_id, 'Company'));
  const facts = driver.driver;
  return {
    id: facts.id,
    user_id: driver.id,
    user: {
      full_name: fullName(driver),
      name: driver.name,
      last_name: driver.last_name,
      email: driver.email,
      username: driver.username,
      status: driver.status,
      company: company.company_name,
      profile_picture: driver.picture,
    },
    client_id: driver.company_id,
    client: company,
    dob: facts.born,
    editable: driver.username !== 'rsingh',
    national_insurance_number: facts.insuranceNumber,
    driver_license_number: facts.licence,
    full_name: fullName(driver),
    ...driverPapers(world, facts.id),
  };
}

type DriverForm = Partial<
  Record<
    | 'name'
    | 'last_name'
    | 'username'
    | 'dob'
    | 'status'
    | 'email'
    | 'password'
    | 'confirm_password'
    | 'client_id',
    string
  >
>;

const fieldMessages = (world: World, form: DriverForm, self?: Account) => ({
  username:
    form.username &&
    world.accounts.some(person => person !== self && person.username === form.username) &&
    'The username has already been taken.',
  confirm_password: form.password !== form.confirm_password && 'The passwords do not match.',
});

function applyForm(driver: Driver, form: DriverForm) {
  const { dob, status, name, last_name, username, email, password } = form;
  const given = Object.entries({ name, last_name, username, email, password }).filter(([, value]) => value);
  Object.assign(driver, Object.fromEntries(given));
  if (status) driver.status = status === 'active' ? 'active' : 'inactive';
  if (dob) driver.driver.born = dob;
}

function findDriver(world: World, account: Account, id: unknown): Driver {
  const driver = visibleDrivers(world, account).find(({ driver: facts }) => String(facts.id) === String(id));
  if (!driver) throw notFound('Driver');
  return driver;
}

/** The company of the driver with this profile id. */
export const companyOfDriver = (world: World, id: unknown) =>
  world.accounts.find(({ driver }) => driver && String(driver.id) === String(id))?.company_id;

const running = ({ shifts }: World, driverId: number) =>
  shifts.find(shift => shift.driverId === driverId && !shift.to);

export const driverRoutes: Routes = {
  'GET /drivers': ({ world, account, query }) => {
    const all = visibleDrivers(world, account, query.client_id);
    const active = all.filter(({ status }) => status === 'active').length;
    return ok({
      drivers: paged(
        all.filter(({ status }) => !query.status || status === query.status),
        query.page,
        driver => driverRecord(world, driver),
        10,
      ),
      active_drivers_count: active,
      inactive_drivers_count: all.length - active,
      drivers_count: all.length,
    });
  },

  'GET /drivers/:id': ({ world, account, params }) => ({
    status: 200,
    driver: driverRecord(world, findDriver(world, account, params.id)),
  }),

  'POST /drivers': ({ world, account, body }: Call<DriverForm>) => {
    const missing = (value?: string) => !value?.trim() && 'This field is required.';
    refuseFields({
      name: missing(body.name),
      email: missing(body.email),
      password: missing(body.password),
      ...fieldMessages(world, body),
      ...(!body.username?.trim() && { username: missing(body.username) }),
    });
    const driver: Driver = {
      ...visibleDrivers(world, account)[0],
      id: nextId(world.accounts),
      company_id: account.company_id ?? (Number(body.client_id) || demoCompanyId),
      last_name: '',
      picture: '',
      selfie: '',
      termsPending: true,
      driver: newDriverFacts(world),
    };
    applyForm(driver, body);
    world.accounts.push(driver);
    return ok({ msg: 'Driver added successfully', driver: driverRecord(world, driver) });
  },

  'POST /drivers/:id': ({ world, account, params, body }: Call<DriverForm>) => {
    const driver = findDriver(world, account, params.id);
    refuseFields(fieldMessages(world, body, driver));
    applyForm(driver, body);
    return ok({ driver: driverRecord(world, driver) }, { msg: 'Driver updated successfully' });
  },

  'POST /driver-check-in': ({ world, account, body }: Call<Record<'driver_id' | 'lat' | 'lng', unknown>>) => {
    const { driver } = findDriver(world, account, body.driver_id);
    if (running(world, driver.id))
      throw refusal(400, { status: 400, success: true, message: 'You are already clocked in.' });
    world.shifts.unshift({ driverId: driver.id, from: world.clock.now() });
    return { status: 200, success: true, message: 'Driver checked in successfully' };
  },

  'POST /driver-check-out': ({
    world,
    account,
    body,
  }: Call<Record<'driver_id' | 'lat' | 'lng', unknown>>) => {
    const shift = running(world, findDriver(world, account, body.driver_id).driver.id);
    if (!shift) throw refusal(400, { status: 400, success: false, message: 'You are not clocked in.' });
    shift.to = world.clock.now();
    return { status: 200, success: true, message: 'Driver checked out successfully' };
  },

  'GET /driver-tracking-list': ({ world, query }) =>
    ok(
      world.shifts
        .filter(
          ({ driverId, from }) =>
            String(driverId) === query.driver_id && withinDays(from, query.from_date, query.to_date),
        )
        .map(({ from, to }) => ({
          check_in_time: write(from, 'stamp'),
          check_out_time: to ? write(to, 'stamp') : null,
        })),
    ),

  'POST /drivers-dropdown': ({ world, account, query }) =>
    ok(
      visibleDrivers(world, account, query.client_id).map(person => ({
        id: person.driver.id,
        user_id: person.id,
        name: person.name,
        full_name: fullName(person),
        driver_card_number: person.driver.tachoCard,
      })),
    ),
};
