import { urlConstants } from '@/constants/urlConstants';
import type { Id } from '@/records/common';
import type {
  InductionPack,
  InductionValues,
  MandatoryPack,
  SignedInduction,
  SignedPackDetail,
} from '@/records/induction';

import {
  call,
  dateRange,
  isAccepted,
  pathTo,
  refusalText,
  signOnce,
  type DataOf,
  type PageOf,
  type Query,
} from './api';

type SignedInductionFilters = {
  /** The driver's user id. */
  driver_id?: Id;
  document_id?: Id;
  /** Days as "yyyy-MM-dd". Only both together are sent. */
  from_date?: string;
  to_date?: string;
  sort?: 'asc' | 'desc';
};

export type SignedInductionPage = {
  inductionPacks?: Pick<InductionPack, 'id' | 'title'>[];
  signed_documents?: PageOf<SignedInduction>;
};

/** Instead of a list, there is a text when the driver has signed none. */
export type MandatoryAnswer = { message?: string; mandatory_induction_packs?: MandatoryPack[] | string };

/** Without a user, the path means the signed-in driver. */
const ofUser = (userId?: Id) => (userId === undefined ? [] : [userId]);

const load = <Body>(path: string, query?: Query) => call<Body>({ path, query, accept: 'answer' });

/** What drivers read, fill in and sign when they join a company. */
export const inductionService = {
  getAllInductionFormsListing: () => load<InductionPack[]>(urlConstants.getInductionFormsListing),

  /** Signs the pack, and sends the values of a form with it. Gives what `signOnce` gives. */
  saveInductionPackForm: (induction_pack_id: Id, values: object = {}) =>
    signOnce(
      call({
        path: urlConstants.saveInductionPackForm,
        body: { ...values, induction_pack_id },
        accept: 'answer',
        check: isAccepted,
      }),
      async () => {
        const { data } = await inductionService.getSingleInductionFormDetail(induction_pack_id);
        return Boolean(data?.is_signed);
      },
    ),

  getInductionPackForm: (induction_pack_id: Id, userId?: Id) =>
    call<InductionValues>({
      path: pathTo(urlConstants.viewInductionPackForm, ...ofUser(userId)),
      query: { induction_pack_id },
      accept: 'answer',
      // A form's values may hold a `status` of their own: only an answer with words for the user is a refusal.
      check: values => Boolean(values) && !refusalText(values),
    }),

  getSingleInductionFormDetail: (packId: Id, userId?: Id) =>
    load<DataOf<InductionPack | undefined>>(
      pathTo(urlConstants.singleInductionPack, packId, ...ofUser(userId)),
    ),

  getAllSigInductionFormsListing: (page = 1, filters: SignedInductionFilters = {}) =>
    load<DataOf<SignedInductionPage | undefined>>(urlConstants.getSigInductionDocs, {
      page,
      driver_id: filters.driver_id,
      document_id: filters.document_id,
      ...dateRange(['from_date', 'to_date'], filters.from_date, filters.to_date),
      sort: filters.sort,
    }),

  getSignatoryInductionDetail: (driver_id: Id, document_id: Id) =>
    load<DataOf<SignedPackDetail[] | undefined>>(urlConstants.getSignatoryInductionDetail, {
      driver_id,
      document_id,
    }),

  getSignatoryMandatoryInductionForDriversV2: (driver_id: Id) =>
    load<DataOf<MandatoryAnswer | undefined>>(urlConstants.getSigMandatoryDocsV2, { driver_id }),

  /** The older path of the one above. */
  getSignatoryMandatoryInductionForDrivers: (driver_id: Id) =>
    load(urlConstants.getSigMandatoryDocs, { driver_id }),
};
