import { UserRole } from '@/constants/userRoles';
import type { AccountUser } from '@/records/account';

import { nextId } from '../core/answers';
import { dayAt, write, type Clock } from '../core/clock';
import { fileNameOf, here, nameIn } from '../core/files';
import { signature } from '../drawing/signature';
import type { World } from '../world';
import { demoCompanyId } from './companies';

/** A driver's cards. Dates are written "05-03-2031", the birthday "05/03/1990". */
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
  aiTermsAccepted: boolean;
  driver?: DriverFacts;
  signatory?: { id: number; signature: string; position?: string; isDriver?: boolean };
  /** Fields of the user's record that a test has changed. */
  laidOver?: Partial<AccountUser>;
};

export const demoPassword = 'demo1234';

/** The accounts that `npm start` lists. */
export const demoAccounts = {
  driver: 'Tom Hartley, driver',
  manager: 'Claire Dobson, transport manager',
  client: 'Helen Marsden, the company’s own account',
  installer: 'Ben Okafor, fits trackers and keeps customers',
  guest: 'Grace Lin, looks at the fleet',
  driver2: 'Aisha Khan, driver whose card expires soon',
  newdriver: 'Jack Turner, first day: signature, terms and inductions',
};

export const fullName = ({ name, last_name }: Pick<Account, 'name' | 'last_name'>) =>
  `${name} ${last_name}`.trim();

export const signatureFolder = '/uploads/digital_signature_images';

export const signatureOf = (name: string) => `${here}${signatureFolder}/${fileNameOf(name)}`;

/** The end of a paper that somebody has signed. */
export function signedBy(world: World, person: Account, date?: Date) {
  const address = (person.driver ?? person.signatory)?.signature.slice(here.length);
  const own = address && world.files.get(address);
  return {
    name: fullName(person),
    day: date && write(date, 'shownTime'),
    signature: own
      ? `<svg xmlns="http://www.w3.org/2000/svg" width="600" height="280"><rect width="600" height="280" fill="#fff"/><image width="600" height="280" href="data:${own.type};base64,${own.data.toString('base64')}"/></svg>`
      : address && signature(nameIn(address.split('/').pop()!)),
  };
}

/**
 * The people of the demo. `face` is a portrait of `drawing/people`, or empty. The ids of drivers and managers follow from
 * those of their accounts.
 */
const people: [
  id: number,
  username: string,
  name: string,
  last_name: string,
  role: UserRole,
  face: string,
][] = [
  [7, 'client', 'Helen', 'Marsden', UserRole.Client, 'helen'],
  [8, 'moorgate', 'Alan', 'Pickles', UserRole.Client, ''],
  [9, 'calder', 'Nadia', 'Rahman', UserRole.Client, ''],
  [10, 'swaledale', 'George', 'Metcalfe', UserRole.Client, ''],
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
  [25, 'jwood', 'Joan', 'Wood', UserRole.Driver, ''],
  [26, 'hbaxter', 'Harry', 'Baxter', UserRole.Signatory, ''],
  [31, 'installer', 'Ben', 'Okafor', UserRole.Installer, 'ben'],
  [41, 'guest', 'Grace', 'Lin', UserRole.Guest, 'grace'],
  [51, 'support', 'Priya', 'Shah', UserRole.TechSupport, 'priya'],
];

/** Days until the driver card expires, for the few that expire soon. */
const soonExpiring: Record<string, number> = { driver2: 12, pnowak: 5, kfirth: 26 };

const outOfUse = ['wcooper', 'swaledale'];
/** The companies of people who don't belong to the demo's company. */
const elsewhere: Record<string, number> = { jwood: 8, hbaxter: 8 };
const withoutCompany = [UserRole.Installer, UserRole.TechSupport];

export function seedAccounts(clock: Clock): Account[] {
  return people.map(([id, username, name, last_name, role, face]) => {
    const isNew = username === 'newdriver';
    const isOwner = role === UserRole.Client;
    const domain = isOwner && id !== demoCompanyId ? username : 'fairbeck';
    const picture = face && `${here}/uploads/people/${face}.png`;
    const person: Account = {
      id,
      username,
      password: demoPassword,
      name,
      last_name,
      email: `${name}.${last_name}@${domain}.example`.toLowerCase(),
      role,
      company_id: isOwner
        ? id
        : withoutCompany.includes(role)
          ? null
          : (elsewhere[username] ?? demoCompanyId),
      status: outOfUse.includes(username) ? 'inactive' : 'active',
      picture,
      selfie: isNew ? '' : picture,
      termsPending: isNew,
      aiTermsAccepted: false,
    };
    if (role === UserRole.Driver)
      person.driver = isNew
        ? { ...withoutCards, id: id - 6 }
        : driverWithCards(clock, person, soonExpiring[username]);
    if (role === UserRole.Signatory)
      person.signatory = {
        id: id - 16,
        signature: signatureOf(fullName(person)),
        position: username === 'manager' ? 'Transport manager' : '',
      };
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
    born: write(born, 'slashed'),
  };
}

/** The data of a new driver, whose cards are missing. */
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
