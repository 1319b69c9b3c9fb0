import { urlConstants } from '@/constants/urlConstants';
import { getDeviceId } from '@/platform/device';
import type { FormParts } from '@/utils/formParts';
import { addAccount } from '@/store/accounts';
import type { AccountSession } from '@/records/account';
import type { Id } from '@/records/common';
import {
  updateActiveUserData,
  updateDriverSignatureImage,
  updateSignatorySignature,
  type UserDataAnswer,
} from '@/store/slices/authSlice';
import { store } from '@/store/store';

import { call, pathTo, type ApiEnvelope, type DataOf } from '../api';

type LoginAnswer = Partial<AccountSession> & { status?: number; message?: string };
type SignatureAnswer<Owner extends string> = DataOf<Record<Owner, { digital_signature_image_url: string }>>;

/** Signs accounts in and out and reads or changes what belongs to the signed-in user. */
export const authService = {
  /** `isWanted` tells whether the user still waits for the login. One that was given up changes nothing. */
  loginViaEmailPassword: async (email: string, password: string, isWanted = () => true) => {
    const answer = await call<LoginAnswer>({
      path: urlConstants.login_via_email_password,
      body: { email, password, device_id: await getDeviceId() },
      accept: 'body',
      refused: 'resolve',
    });
    if (answer?.status !== 200) return answer;
    if (!isWanted()) return undefined;
    addAccount(answer as AccountSession);
    return answer;
  },

  changePassword: (id: Id, password: string, confirm_password: string) =>
    call({
      path: pathTo(urlConstants.update_password, id),
      body: { password, confirm_password },
      accept: 'body',
      busy: true,
    }),

  updateDriverSignature: (userId: Id, digital_signature_image: string) =>
    call<SignatureAnswer<'driver'>>({
      path: pathTo(urlConstants.updateDriverSign, userId),
      body: { digital_signature_image },
      accept: 'body',
      busy: true,
      keep: ({ data }) => store.dispatch(updateDriverSignatureImage(data.driver.digital_signature_image_url)),
    }),

  updateDriverIdentity: (form: FormParts) =>
    call({ path: urlConstants.identityWithSelfie, body: form, accept: 'body' }),

  updateSignatorySignature: (userId: Id, digital_signature_image: string) =>
    call<SignatureAnswer<'signatory'>>({
      path: pathTo(urlConstants.updateSignatorySign, userId),
      body: { digital_signature_image },
      accept: 'body',
      busy: true,
      keep: ({ data }) =>
        store.dispatch(updateSignatorySignature(data.signatory.digital_signature_image_url)),
    }),

  getCurrentUserData: () =>
    call<UserDataAnswer & ApiEnvelope>({
      path: urlConstants.getUserData,
      accept: 'body',
      refused: 'resolve',
      busy: true,
    }),

  signupGetCompanyName: (company_code: string) =>
    call<DataOf<{ company_name?: string } | undefined>>({
      path: urlConstants.getSignupCompany,
      body: { company_code },
      accept: 'body',
      refused: 'resolve',
      busy: true,
    }),

  signup: (
    email: string,
    password: string,
    first_name: string,
    last_name: string,
    company_code: string,
    username: string,
  ) =>
    call<DataOf<{ msg?: string } | undefined>>({
      path: urlConstants.signup,
      body: { email, password, first_name, last_name, company_code, username },
      accept: 'body',
      refused: 'resolve',
    }),

  checkUsernameExists: (username: string) =>
    call({ path: urlConstants.checkUsername, body: { username }, accept: 'body', refused: 'resolve' }),

  /** Refreshes the active account's record in the store. */
  getActiveUserData: () =>
    call<UserDataAnswer & ApiEnvelope>({
      path: urlConstants.getUserData,
      accept: 'body',
      refused: 'resolve',
      keep: answer => store.dispatch(updateActiveUserData(answer)),
    }),

  /** Signs the account of this token out at the back end. The caller takes it off the device once `status` is "success". */
  logoutUserViaApi: async (token: string) =>
    call({
      path: urlConstants.logout,
      body: { device_id: await getDeviceId() },
      token,
      accept: 'body',
      refused: 'resolve',
    }),

  acceptAITerms: () =>
    call({ method: 'post', path: urlConstants.acceptAITerms, accept: 'body', refused: 'resolve' }),

  deleteAccount: (reason: string) =>
    call<ApiEnvelope & { success?: boolean }>({
      path: urlConstants.deleteAccount,
      body: { reason },
      accept: 'body',
    }),
};
