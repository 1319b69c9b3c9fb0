import axios, { isAxiosError, type AxiosError, type AxiosInstance, type AxiosResponse } from 'axios';

import { appConstants } from '@/constants/appConstants';
import { urlConstants } from '@/constants/urlConstants';
import { showAlert } from '@/platform/dialogs';
import { toFormData } from '@/platform/formData';
import { isFormParts } from '@/utils/formParts';
import { leaveActiveAccount } from '@/store/accounts';
import { store } from '@/store/store';

/** The body of the main back end's answers. */
export type ApiEnvelope = {
  status?: number | string;
  message?: string;
  msg?: string;
  data?: unknown;
  /** On HTTP 422: the messages of each refused field. */
  errors?: Record<string, string[]>;
};

/** An answer whose `data` is known. */
export type DataOf<Data> = Omit<ApiEnvelope, 'data'> & { data: Data };

/** One page of a list. */
export type Page<Row> = {
  data: Row[];
  current_page: number;
  last_page: number;
  per_page?: number;
  total?: number;
};

const unauthenticated = 'Unauthenticated.';
export const bearer = (token: string) => `Bearer ${token}`;

/** Multipart bodies travel through the app as plain data; here they become forms. */
function sendsForms(client: AxiosInstance): AxiosInstance {
  client.interceptors.request.use(async config => {
    if (!isFormParts(config.data)) return config;
    config.data = await toFormData(config.data);
    config.headers.set({ Accept: 'application/json', 'Content-Type': 'multipart/form-data' });
    return config;
  });
  return client;
}

/**
 * The main back end. A call that got no answer, or one that isn't JSON, resolves with nothing:
 * `post` and `get` can give `undefined`, whatever axios' types say, so use `call` or `submit`.
 */
export const apiInstance = sendsForms(
  axios.create({
    baseURL: appConstants.serverUrl,
    timeout: 320000,
    headers: { 'Content-Type': 'application/json' },
  }),
);

apiInstance.interceptors.request.use(config => {
  const token = store.getState().auth.access_token;
  if (token && !config.headers.has('Authorization')) config.headers.set('Authorization', bearer(token));
  return config;
});

apiInstance.interceptors.response.use(
  // A public network puts its sign-in page in the place of any answer.
  response => (isWebPage(response.data) ? (undefined as unknown as AxiosResponse) : response),
  (error: AxiosError<ApiEnvelope | null>) => {
    const response = error.response;
    if (!response || typeof response.data !== 'object') return undefined;
    if (response.data === null) return response;
    if (response.status === 401 || response.data.message === unauthenticated) signOutRefusedAccount(error);
    if (response.status === 403 && response.data.msg) return Promise.reject(response);
    return Promise.reject(error);
  },
);

const isWebPage = (body: unknown) => typeof body === 'string' && body !== '';

/** Only the account whose token was refused leaves, once, however many of its requests come back. */
function signOutRefusedAccount({ config }: AxiosError) {
  const token = store.getState().auth.access_token;
  const isLogin = config?.url === urlConstants.login_via_email_password;
  if (!token || isLogin || config?.headers.get('Authorization') !== bearer(token)) return;
  leaveActiveAccount();
  showAlert('Unauthorized Access', 'You need to be authenticated to proceed, please login again.');
}

/** The social network's back end. */
export const apiInstanceSocial = sendsForms(
  axios.create({
    baseURL: appConstants.socialServer,
    timeout: 60000,
    headers: { Accept: 'application/json' },
  }),
);

apiInstanceSocial.interceptors.request.use(config => {
  const token = store.getState().social.socialAuth.access_token;
  if (token) config.headers.set('Authorization', token);
  return config;
});

apiInstanceSocial.interceptors.response.use(undefined, (error: AxiosError<ApiEnvelope>) => {
  if (error.response)
    return Promise.reject({ ...error.response, message: error.response.data?.message || 'Error occurred.' });
  if (error.request) return Promise.reject({ message: 'No response from server' });
  return Promise.reject({ message: error.message || 'Request failed.' });
});

/** The telematics API with its fixed token. */
export const apiInstancePellund = axios.create({
  baseURL: appConstants.pellundApiBase,
  timeout: 320000,
  headers: { 'Content-Type': 'application/json', Authorization: appConstants.pellundToken },
});

/** The answer that a failure of `apiInstance` carries, whichever of its shapes it has. */
export function answerOf(failure: unknown): AxiosResponse<ApiEnvelope> | undefined {
  if (isAxiosError<ApiEnvelope>(failure)) return failure.response;
  const response = failure as Partial<AxiosResponse<ApiEnvelope>> | undefined;
  return typeof response?.status === 'number' && 'data' in response ? (response as AxiosResponse) : undefined;
}

/** What a refusal says to the user: the server's own words, field errors a line each. The app's own errors mean nothing to them. */
export function refusalText(failure: unknown): string {
  const body = answerOf(failure)?.data ?? (failure instanceof Error ? undefined : (failure as ApiEnvelope));
  const fields = Object.values(body?.errors ?? {}).flat();
  return fields.length ? fields.join('\n') : body?.msg || body?.message || '';
}
