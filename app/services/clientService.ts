import { urlConstants } from '@/constants/urlConstants';
import type { Id } from '@/records/common';
import type { ClientRecord } from '@/records/customer';
import type { FormParts } from '@/utils/formParts';

import { call, isAccepted, pathTo, type DataOf, type PageOf } from './api';
import { statusText } from './statusText';

type ClientPage = {
  data?: PageOf<ClientRecord>;
  total_active_clients?: number;
  total_inactive_clients?: number;
};

const save = (path: string, form: FormParts) =>
  call<DataOf<{ msg?: string } | undefined>>({ path, body: form, accept: 'answer', check: isAccepted });

/** The customers of the installers. */
export const clientService = {
  /** Days are written "5-03-2024"; `status` 1 asks for active customers, 0 for inactive ones. */
  getAllClients: (page = 1, company_name?: string, start_date?: string, end_date?: string, status?: number) =>
    call<ClientPage>({
      path: urlConstants.getClients,
      page,
      filters: { company_name, start_date, end_date, status: statusText(status) },
      accept: 'answer',
    }),

  saveClient: (form: FormParts) => save(urlConstants.addClient, form),

  getSingleClientDetail: (id: Id) =>
    call<{ client?: ClientRecord }>({
      path: pathTo(urlConstants.clientDetail, id),
      accept: 'answer',
    }),

  updateClient: (form: FormParts, id: Id) => save(pathTo(urlConstants.updateClient, id), form),

  /** `status` 200 in the answer: no company has this number yet. */
  checkCompanyNumber: (company_number: string) =>
    call({ path: pathTo(urlConstants.checkCompanyNumber, company_number), accept: 'any' }),
};
