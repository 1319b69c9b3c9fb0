import { urlConstants } from '@/constants/urlConstants';
import type { FormParts } from '@/utils/formParts';
import type { Id } from '@/records/common';
import type {
  SignatoryRecord,
  SignatoryUser,
  ClientOption,
  DriverOption,
  SignatoryOption,
} from '@/records/signatory';

import { answerOf, call, isAccepted, pathTo, type ApiEnvelope, type DataOf, type PageOf } from './api';
import { statusText } from './statusText';

type SignatoryPage = { data?: PageOf<SignatoryUser>; total_active?: number; total_inactive?: number };

type Saved = DataOf<{ msg?: string } | undefined>;

const optionsOf =
  <Option>(path: string) =>
  (client_id?: Id) =>
    call<{ data?: Option[] }>({ method: 'post', path, query: { client_id }, accept: 'answer' });

/** The managers of customers, and what pickers offer: customers, their drivers and their managers. */
export const signatoryService = {
  /** `status` 1 asks for active signatories, 0 for inactive ones. */
  getSignatories: (page = 1, client_id?: Id | null, status?: number | null) =>
    call<SignatoryPage>({
      path: urlConstants.getSignatories,
      page,
      filters: { client_id, status: statusText(status) },
      accept: 'answer',
    }),

  /** Rejects with the whole answer: the form needs its HTTP status and the errors of its fields. */
  saveSignatory: (form: FormParts) =>
    call<Saved>({
      path: urlConstants.createSignatory,
      body: form,
      accept: 'answer',
      check: isAccepted,
    }).catch(failure => {
      throw answerOf(failure) ?? failure;
    }),

  getSingleSignatoryDetail: (id: Id) =>
    call<ApiEnvelope & { signatory?: SignatoryRecord }>({
      path: pathTo(urlConstants.signatoryDetail, id),
      accept: 'answer',
    }),

  updateSignatory: (form: FormParts, id: Id) =>
    call<Saved>({
      path: pathTo(urlConstants.updateSignatory, id),
      body: form,
      accept: 'answer',
      check: isAccepted,
    }),

  getClientsDropdown: () =>
    call<{ data?: ClientOption[] }>({ path: urlConstants.clientsDropdown, accept: 'answer' }),
  getDriverssDropdown: optionsOf<DriverOption>(urlConstants.driversDropdown),
  getSignatoryDropdown: optionsOf<SignatoryOption>(urlConstants.signatoryDropdown),
};
