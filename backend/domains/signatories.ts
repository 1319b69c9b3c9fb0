import { UserRole } from '@/constants/userRoles';
import type { SignatoryRecord, SignatoryUser } from '@/records/signatory';

import { byId, nextId, ok, paged, refuseFields } from '../core/answers';
import type { Call, Routes } from '../core/routes';
import type { World } from '../world';
import { fullName, type Account } from './accounts';

type Signatory = Account & Required<Pick<Account, 'signatory'>>;

const visibleSignatories = (world: World, account: Account, clientId?: unknown): Signatory[] => {
  const company = account.company_id ?? (clientId ? Number(clientId) : undefined);
  return world.accounts.filter(
    (person): person is Signatory => Boolean(person.signatory) && (!company || person.company_id === company),
  );
};

/** A manager's profile. Asked for by itself it contains the account; in a list, the account contains it. */
function signatoryRecord(world: World, { signatory, company_id }: Signatory): SignatoryRecord {
  const company = byId(world.companies, company_id, 'Company');
  return {
    id: signatory.id,
    client_id: company.id,
    company_name: company.name,
    address: company.address,
    description: company.description,
    position: signatory.position,
    is_driver: Number(Boolean(signatory.isDriver)),
  };
}

type SignatoryForm = Partial<
  Record<
    'name' | 'last_name' | 'email' | 'password' | 'status' | 'client_id' | 'is_driver' | 'reasonText',
    string
  >
>;

const findSignatory = (world: World, account: Account, id: unknown) =>
  byId(
    visibleSignatories(world, account).map(person => ({ id: person.signatory.id, person })),
    id,
    'Signatory',
  ).person;

function applyForm(person: Signatory, { status, client_id, is_driver, ...form }: SignatoryForm) {
  const { name, last_name, email, password } = form;
  const given = Object.entries({ name, last_name, email, password }).filter(([, value]) => value);
  Object.assign(person, Object.fromEntries(given));
  if (client_id) person.company_id = Number(client_id);
  if (status) person.status = status === 'active' ? 'active' : 'inactive';
  // The form leaves the switch out while it is off.
  person.signatory.isDriver = is_driver === 'true';
}

const missing = (value?: string) => !value?.trim() && 'This field is required.';

export const signatoryRoutes: Routes = {
  'GET /signatories': ({ world, account, query }) => {
    const all = visibleSignatories(world, account, query.client_id);
    const active = all.filter(({ status }) => status === 'active').length;
    return {
      ...ok(
        paged(
          all.filter(({ status }) => !query.status || status === query.status),
          query.page,
          (person): SignatoryUser => ({
            id: person.id,
            full_name: fullName(person),
            email: person.email,
            status: person.status,
            signatory: signatoryRecord(world, person),
          }),
        ),
      ),
      total_active: active,
      total_inactive: all.length - active,
    };
  },

  'GET /signatoryDetail/:id': ({ world, account, params }) => {
    const person = findSignatory(world, account, params.id);
    const { name, last_name, email, status } = person;
    return {
      status: 200,
      signatory: { ...signatoryRecord(world, person), user: { name, last_name, email, status } },
    };
  },

  'POST /create-signatory': ({ world, account, body }: Call<SignatoryForm>) => {
    refuseFields({
      name: missing(body.name),
      last_name: missing(body.last_name),
      client_id: missing(body.client_id),
      email: world.accounts.some(({ email }) => email === body.email)
        ? 'The email has already been taken.'
        : missing(body.email),
      password: missing(body.password),
    });
    const person: Signatory = {
      id: nextId(world.accounts),
      // The form has no user name: the e-mail address signs in.
      username: body.email!,
      password: '',
      name: '',
      last_name: '',
      email: '',
      role: UserRole.Signatory,
      company_id: account.company_id,
      status: 'active',
      picture: '',
      selfie: '',
      termsPending: true,
      aiTermsAccepted: false,
      signatory: { id: nextId(world.accounts.flatMap(({ signatory }) => signatory ?? [])), signature: '' },
    };
    applyForm(person, body);
    world.accounts.push(person);
    return { status: 200, msg: 'Signatory created successfully' };
  },

  'POST /update-signatory/:id': ({ world, account, params, body }: Call<SignatoryForm>) => {
    const person = findSignatory(world, account, params.id);
    refuseFields({
      reasonText: body.status && body.status !== person.status && missing(body.reasonText),
    });
    applyForm(person, body);
    return { status: 200, msg: 'Signatory updated successfully' };
  },

  'GET /clients-dropdown': ({ world, account }) =>
    ok(
      world.companies
        .filter(({ id }) => !account.company_id || id === account.company_id)
        .map(({ id, name }) => ({ id, company_name: name })),
    ),

  'POST /signatories-dropdown': ({ world, account, query }) =>
    ok(
      visibleSignatories(world, account, query.client_id).map(person => ({
        id: person.signatory.id,
        name: person.name,
        full_name: fullName(person),
      })),
    ),
};
