import { UserRole } from '@/constants/userRoles';

import { byId, nextId, ok, paged, refuseFields } from '../core/answers';
import type { Call, Routes } from '../core/routes';
import type { World } from '../world';
import { fullName, type Account } from './accounts';
import { companyRecord, demoCompanyId } from './companies';

type Signatory = Account & Required<Pick<Account, 'signatory'>>;

const visibleSignatories = (world: World, account: Account, clientId?: unknown): Signatory[] => {
  const company = account.company_id ?? (clientId ? Number(clientId) : undefined);
  return world.accounts.filter(
    (person): person is Signatory => Boolean(person.signatory) && (!company || person.company_id === company),
  );
};

function signatoryRecord(world: World, person: Signatory) {
  const client = companyRecord(byId(world.companies, person.company_id, 'Company'));
  const { id, name, last_name, email, username, status, picture } = person;
  return {
    id: person.signatory.id,
    user_id: id,
    client_id: person.company_id,
    company_name: client.company_name,
    client,
    digital_signature_image_url: person.signatory.signature,
    user: {
      id,
      name,
      last_name,
      full_name: fullName(person),
      email,
      username,
      status,
      profile_picture: picture,
    },
  };
}

type SignatoryForm = Partial<
  Record<'name' | 'last_name' | 'username' | 'email' | 'password' | 'status' | 'client_id', string>
>;

const findSignatory = (world: World, account: Account, id: unknown) =>
  byId(
    visibleSignatories(world, account).map(person => ({ id: person.signatory.id, person })),
    id,
    'Signatory',
  ).person;

function applyForm(person: Signatory, { status, client_id, ...form }: SignatoryForm) {
  const { name, last_name, username, email, password } = form;
  const given = Object.entries({ name, last_name, username, email, password }).filter(([, value]) => value);
  Object.assign(person, Object.fromEntries(given));
  if (client_id) person.company_id = Number(client_id);
  if (status) person.status = ['active', '1'].includes(status) ? 'active' : 'inactive';
}

export const signatoryRoutes: Routes = {
  'GET /signatories': ({ world, account, query }) => {
    const all = visibleSignatories(world, account, query.client_id);
    const active = all.filter(({ status }) => status === 'active').length;
    return {
      ...ok(
        paged(
          all.filter(({ status }) => !query.status || status === query.status),
          query.page,
          person => signatoryRecord(world, person),
        ),
      ),
      total_active: active,
      total_inactive: all.length - active,
    };
  },

  'GET /signatoryDetail/:id': ({ world, account, params }) =>
    ok(signatoryRecord(world, findSignatory(world, account, params.id))),

  'POST /create-signatory': ({ world, account, body }: Call<SignatoryForm>) => {
    const missing = (value?: string) => !value?.trim() && 'This field is required.';
    refuseFields({
      name: missing(body.name),
      email: missing(body.email),
      username: world.accounts.some(({ username }) => username === body.username)
        ? 'The username has already been taken.'
        : missing(body.username),
      password: missing(body.password),
    });
    const person: Signatory = {
      ...visibleSignatories(world, account)[0],
      id: nextId(world.accounts),
      role: UserRole.Signatory,
      company_id: account.company_id ?? demoCompanyId,
      last_name: '',
      picture: '',
      selfie: '',
      termsPending: true,
      signatory: { id: nextId(world.accounts.flatMap(({ signatory }) => signatory ?? [])), signature: '' },
    };
    applyForm(person, body);
    world.accounts.push(person);
    return ok({ msg: 'Signatory created successfully' });
  },

  'POST /update-signatory/:id': ({ world, account, params, body }: Call<SignatoryForm>) => {
    applyForm(findSignatory(world, account, params.id), body);
    return ok({ msg: 'Signatory updated successfully' });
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
