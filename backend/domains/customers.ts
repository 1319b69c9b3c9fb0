import { UserRole } from '@/constants/userRoles';
import type { ClientRecord } from '@/records/customer';

import { byId, nextId, ok, paged, refuseFields } from '../core/answers';
import { withinDays } from '../core/clock';
import { keepFile } from '../core/files';
import type { Call, Routes } from '../core/routes';
import type { World } from '../world';
import { fullName, type Account } from './accounts';
import { logoOf, type Company } from './companies';

const ownerOf = ({ accounts }: World, { id }: Company): Account => byId(accounts, id, 'Customer');

function customerRecord(world: World, company: Company): ClientRecord {
  const owner = ownerOf(world, company);
  return {
    id: company.id,
    company_name: company.name,
    company_code: company.code,
    company_number: company.number,
    address: company.address,
    user: {
      name: owner.name,
      full_name: fullName(owner).trim(),
      email: owner.email,
      username: owner.username,
      status: owner.status,
      profile_picture: logoOf(company),
    },
  };
}

type CustomerForm = Partial<
  Record<
    'name' | 'company_name' | 'company_number' | 'email' | 'address' | 'password' | 'status' | 'reasonText',
    string
  >
> & { image?: unknown };

const sameText = (a: string | undefined, b: string) => a?.toLowerCase() === b.toLowerCase();

const isNumberTaken = ({ companies }: World, number: string | undefined, self?: Company) =>
  companies.some(company => company !== self && sameText(number, company.number));

const missing = (value?: string) => !value?.trim() && 'This field is required.';

/** "Moorgate Timber" gives "MOOR18". */
const codeOf = (name: string, id: number) => `${name.replace(/\W/g, '').slice(0, 4).toUpperCase()}${id + 10}`;

function applyForm(world: World, company: Company, form: CustomerForm) {
  const owner = ownerOf(world, company);
  company.name = form.company_name || company.name;
  company.number = form.company_number || company.number;
  company.address = form.address || company.address;
  company.logo = keepFile(world, form.image) ?? company.logo;
  owner.name = form.name || owner.name;
  owner.password = form.password || owner.password;
  if (form.status) owner.status = form.status === 'active' ? 'active' : 'inactive';
}

/** The operator companies, for the installers who look after them. */
export const customerRoutes: Routes = {
  'GET /clients': ({ world, query }) => {
    const found = world.companies.filter(
      ({ name, added }) =>
        name.toLowerCase().includes((query.company_name ?? '').toLowerCase()) &&
        withinDays(added, query.start_date, query.end_date),
    );
    const statusOf = (company: Company) => ownerOf(world, company).status;
    const active = found.filter(company => statusOf(company) === 'active').length;
    return {
      ...ok(
        paged(
          found.filter(company => !query.status || statusOf(company) === query.status),
          query.page,
          company => customerRecord(world, company),
          10,
        ),
      ),
      total_active_clients: active,
      total_inactive_clients: found.length - active,
    };
  },

  'GET /clientDetail/:id': ({ world, params }) => ({
    status: 200,
    client: customerRecord(world, byId(world.companies, params.id, 'Customer')),
  }),

  'GET /check-company-number/:number': ({ world, params }) =>
    isNumberTaken(world, params.number) ? { status: 400, message: 'Company number is taken' } : ok(),

  'POST /create-client': ({ world, body }: Call<CustomerForm>) => {
    refuseFields({
      name: missing(body.name),
      company_name: missing(body.company_name),
      company_number: isNumberTaken(world, body.company_number)
        ? 'The company number has already been taken.'
        : missing(body.company_number),
      email: world.accounts.some(({ email }) => sameText(body.email, email))
        ? 'The email has already been taken.'
        : missing(body.email),
      password: missing(body.password),
    });
    // Company and account share an id, because a company's own account names itself as the customer.
    const id = nextId([...world.companies, ...world.accounts]);
    const company: Company = {
      id,
      name: body.company_name!,
      code: codeOf(body.company_name!, id),
      number: body.company_number!,
      description: '',
      address: '',
      email: body.email!,
      added: world.clock.now(),
      transportManager: null,
    };
    world.accounts.push({
      id,
      username: body.email!,
      password: body.password!,
      name: body.name!,
      last_name: '',
      email: body.email!,
      role: UserRole.Client,
      company_id: id,
      status: 'active',
      picture: '',
      selfie: '',
      termsPending: false,
      aiTermsAccepted: false,
    });
    world.companies.push(company);
    applyForm(world, company, body);
    return { status: 200, msg: 'Customer created successfully' };
  },

  'POST /update-client/:id': ({ world, params, body }: Call<CustomerForm>) => {
    const company = byId(world.companies, params.id, 'Customer');
    const isStatusChanged = body.status && body.status !== ownerOf(world, company).status;
    refuseFields({
      company_number:
        isNumberTaken(world, body.company_number, company) && 'The company number has already been taken.',
      reasonText: isStatusChanged && missing(body.reasonText),
    });
    applyForm(world, company, body);
    return { status: 200, msg: 'Customer updated successfully' };
  },
};
