import { UserRole } from '@/constants/userRoles';

import { nextId, ok, refuseFields, refusal } from '../core/answers';
import { isFile } from '../core/bodies';
import { keepFile } from '../core/files';
import type { Call, OpenCall, OpenRoutes, Routes } from '../core/routes';
import type { World } from '../world';
import { newDriverFacts, signatureFolder, type Account } from './accounts';
import { session } from './userRecord';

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
    const answer = session(world, account);
    // With the password, which the app keeps for signing up to the drivers' network.
    return { status: 200, access_token, ...answer, user: { ...answer.user, password: account.password } };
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

/** Refuses a path with another user's id. */
function mustBe(account: Account, userId: string) {
  if (String(account.id) !== userId) throw refusal(403, { status: 403, msg: 'This is not your account.' });
}

/** Drivers sign with one signature, transport managers with another. */
const saveSignature =
  (role: 'driver' | 'signatory') =>
  ({ world, account, params, body }: Call<{ digital_signature_image: string }>) => {
    mustBe(account, params.userId);
    const signer = account[role];
    if (!signer) throw refusal(403, { status: 403, msg: `Only a ${role} has this signature.` });
    signer.signature = keepSignature(world, body);
    return ok({ [role]: { digital_signature_image_url: signer.signature } });
  };

export const accountRoutes: Routes = {
  'GET /get-user-data': ({ world, account }) => ({ status: 200, ...session(world, account) }),

  'POST /logout': ({ world, token }) => {
    world.endedTokens.add(token);
    return { status: 'success' };
  },

  'POST /update/driver/signature/:userId': saveSignature('driver'),
  'POST /update/signatory/signature/:userId': saveSignature('signatory'),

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
    params,
    body,
  }: Call<Record<'password' | 'confirm_password', string>>) => {
    mustBe(account, params.userId);
    refuseFields({
      password: (body.password ?? '').length < 6 && 'The password must be at least 6 characters.',
      confirm_password: body.password !== body.confirm_password && 'The passwords do not match.',
    });
    account.password = body.password;
    return ok({ msg: 'Password changed' });
  },

  'POST /update-user/:userId': ({ world, account, params, body }: Call<{ image: unknown }>) => {
    mustBe(account, params.userId);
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
