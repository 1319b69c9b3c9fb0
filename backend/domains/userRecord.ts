import { UserRole } from '@/constants/userRoles';
import type { AccountUser } from '@/records/account';

import { here } from '../core/files';
import type { World } from '../world';
import { fullName, type Account, type DriverFacts } from './accounts';
import { companyRecord, logoOf } from './companies';
import { hasSignedMandatory } from './inductions';
import { waitingLetters } from './infringements';
import { billingNotice } from './invoices';
import { unreadCount } from './notifications';
import { fleetOf } from './liveFleet';

const companyFor = (world: World, account: Account) => {
  const company = world.companies.find(({ id }) => id === account.company_id);
  return company && companyRecord(company);
};

/** The driver's profile within a user's record. */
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
  transport_manager: account.username === 'psykes' ? 0 : 1,
  view_invoice: 1,
  skip_event_interval: 0,
  client: companyFor(world, account),
});

function userRecord(world: World, account: Account): AccountUser {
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
    is_all_indction_pack_signed: hasSignedMandatory(world, account) ? 1 : 0,
    ...waitingLetters(world, account),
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

/** Puts these fields over those of a record, at any depth. */
function layOver(record: Fields, fields: Fields): Fields {
  const result = { ...record };
  for (const [name, value] of Object.entries(fields)) {
    const held = result[name];
    result[name] = isRecord(value) && isRecord(held) ? layOver(held, value) : value;
  }
  return result;
}

/** The answer to a login, and to the request for the user's data. */
export function session(world: World, account: Account) {
  const user = userRecord(world, account);
  return { ...billingNotice(world, account), all_unread_notification: user.all_unread_notification, user };
}
