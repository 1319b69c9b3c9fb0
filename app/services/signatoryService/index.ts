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

import { answerOf, call, isAccepted, pathTo, type ApiEnvelope, type Page } from '../api';

export type SignatoryPage = { data?: Page<SignatoryUser>; total_active?: number; total_inactive?: number };

const statusTexts: Record<number, string | undefined> = { 0: 'inactive', 1: 'active' };

const optionsOf =
  <Option>(path: string) =>
  (client_id?: Id) =>
    call<{ data?: Option[] }>({ method: 'post', path, query: { client_id }, accept: 'any' });

/** The managers of the customers, and the pickers of customers, their drivers and their managers. */
export const signatoryService = {
  /** `status` 1 asks for active signatories, 0 for inactive ones. */
  getSignatories: (page = 1, client_id?: Id | null, status?: number | null) =>
    call<SignatoryPage>({
      path: urlConstants.getSignatories,
      page,
      filters: { client_id, status: statusTexts[status ?? -1] },
      accept: 'answer',
    }),

  /** Rejects with the whole refusing answer: the form reads its HTTP status and its field errors. */
  saveSignatory: (form: FormParts) =>
    call({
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
      accept: 'any',
    }),

  updateSignatory: (form: FormParts, id: Id) =>
    call({
      path: pathTo(urlConstants.updateSignatory, id),
      body: form,
      accept: 'answer',
      check: isAccepted,
    }),

  getClientsDropdown: () =>
    call<{ data?: ClientOption[] }>({ path: urlConstants.clientsDropdown, accept: 'any' }),
  getDriverssDropdown: optionsOf<DriverOption>(urlConstants.driversDropdown),
  getSignatoryDropdown: optionsOf<SignatoryOption>(urlConstants.signatoryDropdown),
};
