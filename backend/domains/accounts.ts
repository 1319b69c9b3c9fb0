import { UserRole } from '@/constants/userRoles';
import type { AccountUser } from '@/store/records/account';

import { nextId, ok, refuseFields, refusal } from '../core/answers';
import { isFile } from '../core/bodies';
import { dayAt, write, type Clock } from '../core/clock';
import { fileNameOf, here, keepFile } from '../core/files';
import type { Call, OpenCall, OpenRoutes, Routes } from '../core/routes';
import type { World } from '../world';
import { companyRecord, demoCompanyId, logoOf } from './companies';
import { billingNotice } from './invoices';
import { unreadCount } from './notifications';
import { fleetOf } from './vehicles';

/** A driver's cards; dates are written "05-03-2031". */
export type DriverFacts = {
  id: number;
  signature: string;
  licence: string;
  licenceExpiry: string;
  licencePhoto: string;
  tachoCard: string;
  tachoExpiry: string;
  tachoPhoto: string;
  cpcCard: string;
  cpcExpiry: string;
  cpcPhoto: string;
  insuranceNumber: string;
  born: string;
};

export type Account = {
  id: number;
  username: string;
  password: string;
  name: string;
  last_name: string;
  email: string;
  role: UserRole;
  company_id: number | null;
  status: 'active' | 'inactive';
  picture: string;
  selfie: string;
  termsPending: boolean;
  inductionsSigned: boolean;
  aiTermsAccepted: boolean;
  driver?: DriverFacts;
  signatory?: { id: number; signature: string };
  /** Fields of the user's record that a test has set. */
  laidOver?: Partial<AccountUser>;
};

export const demoPassword = 'demo1234';

/** The accounts that a newcomer is told of. */
export const demoAccounts = {
  driver: 'Tom Hartley, driver',
  manager: 'Claire Dobson, transport manager',
  client: 'Helen Marsden, the company’s own account',
  installer: 'Ben Okafor, fits trackers and keeps customers',
  guest: 'Grace Lin, looks at the fleet',
  driver2: 'Aisha Khan, driver whose card expires soon',
  newdriver: 'Jack Turner, first day: signature, terms and inductions',
};

export const fullName = ({ name, last_name }: Pick<Account, 'name' | 'last_name'>) => `${name} ${last_name}`;

const signatureFolder = '/uploads/digital_signature_images';

export const signatureOf = (name: string) => `${here}${signatureFolder}/${fileNameOf(name)}`;

const people: [
  id: number,
  username: string,
  name: string,
  last_name: string,
  role: UserRole,
  face: string,
][] = [
  [7, 'client', 'Helen', 'Marsden', UserRole.Client, 'helen'],
  [11, 'driver', 'Tom', 'Hartley', UserRole.Driver, 'tom'],
  [12, 'driver2', 'Aisha', 'Khan', UserRole.Driver, 'aisha'],
  [13, 'newdriver', 'Jack', 'Turner', UserRole.Driver, 'jack'],
  [14, 'mwalsh', 'Mick', 'Walsh', UserRole.Driver, 'mick'],
  [15, 'pnowak', 'Piotr', 'Nowak', UserRole.Driver, 'piotr'],
  [16, 'sbennett', 'Sarah', 'Bennett', UserRole.Driver, 'sarah'],
  [17, 'dadeyemi', 'David', 'Adeyemi', UserRole.Driver, 'david'],
  [18, 'jpopescu', 'Ion', 'Popescu', UserRole.Driver, 'ion'],
  [19, 'rsingh', 'Ravi', 'Singh', UserRole.Driver, 'ravi'],
  [20, 'kfirth', 'Karen', 'Firth', UserRole.Driver, 'karen'],
  [21, 'manager', 'Claire', 'Dobson', UserRole.Signatory, 'claire'],
  [22, 'psykes', 'Paul', 'Sykes', UserRole.Signatory, 'paul'],
  [23, 'lgreen', 'Liam', 'Green', UserRole.Driver, 'liam'],
  [24, 'wcooper', 'Wayne', 'Cooper', UserRole.Driver, 'wayne'],
  [31, 'installer', 'Ben', 'Okafor', UserRole.Installer, 'ben'],
  [41, 'guest', 'Grace', 'Lin', UserRole.Guest, 'grace'],
  [51, 'support', 'Priya', 'Shah', UserRole.TechSupport, 'priya'],
];

/** Days until the driver card expires, where that is soon. */
const soonExpiring: Record<string, number> = { driver2: 12, pnowak: 5, kfirth: 26 };

export function seedAccounts(clock: Clock): Account[] {
  return people.map(([id, username, name, last_name, role, face]) => {
    const isNew = username === 'newdriver';
    const person: Account = {
      id,
      username,
      password: demoPassword,
      name,
      last_name,
      email: `${name}.${last_name}@fairbeck.example`.toLowerCase(),
      role,
      company_id: [UserRole.Installer, UserRole.TechSupport].includes(role) ? null : demoCompanyId,
      status: username === 'wcooper' ? 'inactive' : 'active',
      picture: `${here}/uploads/people/${face}.png`,
      selfie: isNew ? '' : `${here}/uploads/people/${face}.png`,
      termsPending: isNew,
      inductionsSigned: !isNew,
      aiTermsAccepted: false,
    };
    if (role === UserRole.Driver)
      person.driver = isNew
        ? { ...withoutCards, id: id - 6 }
        : driverWithCards(clock, person, soonExpiring[username]);
    if (role === UserRole.Signatory)
      person.signatory = { id: id - 16, signature: signatureOf(fullName(person)) };
    return person;
  });
}

function driverWithCards(clock: Clock, person: Account, cardDays = 400 + person.id * 31): DriverFacts {
  const surname = person.last_name.toUpperCase().padEnd(5, '9').slice(0, 5);
  const born = new Date(1968 + (person.id % 28), person.id % 12, 1 + (person.id % 27), 12);
  const [year, month, day] = write(born, 'day').split('-');
  const card = (kind: string) => `${here}/uploads/cards/${kind}/${fileNameOf(fullName(person))}`;
  return {
    id: person.id - 6,
    signature: signatureOf(fullName(person)),
    licence: `${surname}${year[2]}${month}${day}${year[3]}${person.name[0]}99${surname.slice(0, 2)}`.slice(
      0,
      16,
    ),
    licenceExpiry: write(dayAt(clock, 900 + person.id * 17), 'dashed'),
    licencePhoto: card('licence'),
    tachoCard: `DB${String(12000000000000 + person.id * 7654321)}`,
    tachoExpiry: write(dayAt(clock, cardDays), 'dashed'),
    tachoPhoto: card('tacho'),
    cpcCard: `CPC${String(4400000 + person.id * 137)}`,
    cpcExpiry: write(dayAt(clock, 500 + person.id * 23), 'dashed'),
    cpcPhoto: card('cpc'),
    insuranceNumber: `QQ ${String(person.id * 1237)
      .padStart(6, '1')
      .replace(/(..)(?=.)/g, '$1 ')} C`,
    born: write(born, 'day'),
  };
}

/** A driver whose cards nobody has seen yet. */
export const newDriverFacts = ({ accounts }: Pick<World, 'accounts'>): DriverFacts => ({
  ...withoutCards,
  id: nextId(accounts.flatMap(({ driver }) => driver ?? [])),
});

const withoutCards = {
  signature: '',
  licence: '',
  licenceExpiry: '',
  licencePhoto: '',
  tachoCard: '',
  tachoExpiry: '',
  tachoPhoto: '',
  cpcCard: '',
  cpcExpiry: '',
  cpcPhoto: '',
  insuranceNumber: '',
  born: '',
};

const companyFor = (world: World, account: Account) => {
  const company = world.companies.find(({ id }) => id === account.company_id);
  return company && companyRecord(company);
};

/** The driver's part of a user's record. */
const driverRecord = (world: World, account: Account, facts: DriverFacts) => ({
  id: facts.id,
  digital_signature_image_url: facts.signature,
  driver_license_number: facts.licence,
  driving_license_expiry: facts.licenceExpiry,
  driving_license_image_url: facts.licencePhoto,
  driver_card_number: facts.tachoCard,
  tacho_expiry: facts.tachoExpiry,
  tacho_card_image_url: facts.tachoPhoto,
  dqc_number: facts.cpcCard,
  dqc_expiry: facts.cpcExpiry,
  cpc_card_image_url: facts.cpcPhoto,
  national_insurance_number: facts.insuranceNumber,
  client: companyFor(world, account),
});

const signatoryRecord = (
  world: World,
  account: Account,
  { id, signature }: { id: number; signature: string },
) => ({
  id,
  client_id: account.company_id ?? undefined,
  company_name: companyFor(world, account)?.company_name,
  digital_signature_image_url: signature,
  transport_manager: 1,
  view_invoice: 1,
  skip_event_interval: 0,
  client: companyFor(world, account),
});

export function userRecord(world: World, account: Account): AccountUser {
  const { id, role, name, last_name, username, email, company_id } = account;
  const company = world.companies.find(held => held.id === company_id);
  const user: AccountUser = {
    id,
    role,
    user_role: role,
    name,
    last_name,
    full_name: fullName(account),
    username,
    email,
    profile_picture: role === UserRole.Client && company ? logoOf(company) : account.picture,
    selfie: account.selfie,
    term_condition: account.termsPending ? 1 : 0,
    term_condition_id: { id: 3, document_file_url: `${here}/documents/terms.pdf` },
    ai_policy: account.aiTermsAccepted ? 1 : 0,
    is_all_indction_pack_signed: account.inductionsSigned ? 1 : 0,
    notification_letter: null,
    notification_letter_reject: 0,
    infringements_letter: null,
    vehicles: role === UserRole.Guest ? fleetOf(world, account) : [],
    company: company_id ? { id: company_id } : null,
    all_unread_notification: unreadCount(world, account),
    user_client: companyFor(world, account),
    ...(account.driver && { driver: driverRecord(world, account, account.driver) }),
    ...(account.signatory && { signatory: signatoryRecord(world, account, account.signatory) }),
  };
  return layOver(user, account.laidOver ?? {}) as AccountUser;
}

type Fields = Record<string, unknown>;

const isRecord = (value: unknown): value is Fields =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/** Puts the given fields over those of a record, however deep they stand. */
function layOver(record: Fields, fields: Fields): Fields {
  const result = { ...record };
  for (const [name, value] of Object.entries(fields)) {
    const held = result[name];
    result[name] = isRecord(value) && isRecord(held) ? layOver(held, value) : value;
  }
  return result;
}

/** The body of the login and user-data answers. */
function session(world: World, account: Account) {
  const user = userRecord(world, account);
  return { ...billingNotice(world, account), all_unread_notification: user.all_unread_notification, user };
}

const sameText = (a: unknown, b: string) =>
  String(a ?? '')
    .trim()
    .toLowerCase() === b.toLowerCase();

const isTaken = (world: World, username: unknown) =>
  world.accounts.some(account => sameText(username, account.username));

type SignUp = Record<'email' | 'password' | 'first_name' | 'last_name' | 'company_code' | 'username', string>;

export const openAccountRoutes: OpenRoutes = {
  'POST /login': ({ world, body }: OpenCall<{ email: string; password: string }>) => {
    const account = world.accounts.find(
      ({ username, email }) => sameText(body.email, username) || sameText(body.email, email),
    );
    if (!account || account.password !== body.password)
      return { status: 400, message: 'Username or password is incorrect.' };
    if (account.status === 'inactive') return { status: 400, message: 'Account disabled' };
    const access_token = `standin.${account.username}.${(world.logins += 1).toString(36)}${Date.now().toString(36)}`;
    return { status: 200, access_token, ...session(world, account) };
  },

  'POST /v2/company_name': ({ world, body }: OpenCall<{ company_code: string }>) => {
    const company = world.companies.find(({ code }) => sameText(body.company_code, code));
    return company
      ? ok({ company_name: company.name })
      : { status: 400, message: 'Company not found', data: {} };
  },

  'POST /v2/check_username': ({ world, body }: OpenCall<{ username: string }>) =>
    isTaken(world, body.username) ? { status: 400, message: 'Username is taken' } : ok(),

  'POST /v2/driver_signup': ({ world, body }: OpenCall<SignUp>) => {
    const company = world.companies.find(({ code }) => sameText(body.company_code, code));
    refuseFields({
      company_code: !company && 'The company code is not known.',
      username: isTaken(world, body.username) && 'The username has already been taken.',
      email:
        world.accounts.some(({ email }) => sameText(body.email, email)) &&
        'The email has already been taken.',
      password: (body.password ?? '').length < 6 && 'The password must be at least 6 characters.',
    });
    const id = nextId(world.accounts);
    world.accounts.push({
      id,
      username: body.username,
      password: body.password,
      name: body.first_name,
      last_name: body.last_name,
      email: body.email.trim(),
      role: UserRole.Driver,
      company_id: company!.id,
      status: 'active',
      picture: '',
      selfie: '',
      termsPending: true,
      inductionsSigned: false,
      aiTermsAccepted: false,
      driver: newDriverFacts(world),
    });
    return ok({ msg: 'Account created' });
  },
};

type Identity = Record<
  'license_number' | 'license_expiry' | 'cpc_number' | 'cpc_expiry' | 'tacho_card_number' | 'tacho_expiry',
  string
> &
  Record<'selfie' | 'license_card' | 'cpc_card' | 'tacho_card', unknown>;

const required = (value: string | undefined) => !value?.trim() && 'This field is required.';

export const accountRoutes: Routes = {
  'GET /get-user-data': ({ world, account }) => ({ status: 200, ...session(world, account) }),

  'POST /logout': ({ world, token }) => {
    world.endedTokens.add(token);
    return { status: 'success' };
  },

  'POST /update/driver/signature/:userId': ({
    world,
    account,
    body,
  }: Call<{ digital_signature_image: string }>) => {
    if (!account.driver) throw refusal(403, { status: 403, msg: 'Only drivers have a driver signature.' });
    account.driver.signature = keepSignature(world, body);
    return ok({ driver: { digital_signature_image_url: account.driver.signature } });
  },

  'POST /update/signatory/signature/:userId': ({
    world,
    account,
    body,
  }: Call<{ digital_signature_image: string }>) => {
    if (!account.signatory) throw refusal(403, { status: 403, msg: 'Only signatories have this signature.' });
    account.signatory.signature = keepSignature(world, body);
    return ok({ signatory: { digital_signature_image_url: account.signatory.signature } });
  },

  'POST /driver/identity': ({ world, account, body }: Call<Identity>) => {
    const { driver } = account;
    if (!driver) throw refusal(403, { status: 403, msg: 'Only drivers have these cards.' });
    refuseFields({
      license_number: required(body.license_number),
      license_expiry: required(body.license_expiry),
      tacho_card_number: required(body.tacho_card_number),
      tacho_expiry: required(body.tacho_expiry),
      cpc_number: required(body.cpc_number),
      cpc_expiry: required(body.cpc_expiry),
      selfie: !account.selfie && !isFile(body.selfie) && 'A selfie is required.',
    });
    const dashed = (text: string) => text.replaceAll('/', '-');
    Object.assign(driver, {
      licence: body.license_number,
      licenceExpiry: dashed(body.license_expiry),
      licencePhoto: keepFile(world, body.license_card) ?? driver.licencePhoto,
      tachoCard: body.tacho_card_number,
      tachoExpiry: dashed(body.tacho_expiry),
      tachoPhoto: keepFile(world, body.tacho_card) ?? driver.tachoPhoto,
      cpcCard: body.cpc_number,
      cpcExpiry: dashed(body.cpc_expiry),
      cpcPhoto: keepFile(world, body.cpc_card) ?? driver.cpcPhoto,
    });
    account.selfie = keepFile(world, body.selfie) ?? account.selfie;
    return ok({ msg: 'Your details were saved.' });
  },

  'POST /check-ai-policy': ({ account }) => {
    account.aiTermsAccepted = true;
    return ok();
  },

  'POST /delete-account': ({ body }: Call<{ reason: string }>) => {
    refuseFields({ reason: required(body.reason) });
    return {
      status: 200,
      success: true,
      message: 'Your request was received. We will be in touch by e-mail.',
    };
  },

  'POST /update/password/:userId': ({
    account,
    body,
  }: Call<Record<'password' | 'confirm_password', string>>) => {
    refuseFields({
      password: (body.password ?? '').length < 6 && 'The password must be at least 6 characters.',
      confirm_password: body.password !== body.confirm_password && 'The passwords do not match.',
    });
    account.password = body.password;
    return ok({ msg: 'Password changed' });
  },

  'POST /update-user/:userId': ({ world, account, body }: Call<{ image: unknown }>) => {
    const picture = keepFile(world, body.image);
    refuseFields({ image: !picture && 'A picture is required.' });
    account.picture = picture!;
    return ok({ msg: 'Profile updated successfully' });
  },

  'POST /v2/save-user-term-condition': ({ account, body }: Call<{ term_condition_id: number }>) => {
    refuseFields({ term_condition_id: !body.term_condition_id && 'The terms are missing.' });
    account.termsPending = false;
    return ok({ msg: 'Terms accepted' });
  },
};

function keepSignature(world: World, body: { digital_signature_image: string }): string {
  const picture = keepFile(world, body.digital_signature_image, signatureFolder);
  refuseFields({ digital_signature_image: !picture && 'The signature is empty.' });
  return picture!;
}
