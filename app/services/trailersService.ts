import { urlConstants } from '@/constants/urlConstants';
import type { FormParts } from '@/utils/formParts';
import type { Id } from '@/records/common';
import type { TrailerRecord } from '@/records/trailer';
import type { WheelPlan } from '@/records/wheels';

import { call, filled, pathTo, type DataOf, type PageOf } from './api';

type TrailerList = {
  trailers: PageOf<TrailerRecord>;
  active_trailers_count: number;
  inactive_trailers_count: number;
  total_trailers_count: number;
};

/** The answer of a save: the text to show, and the trailer as it is now. */
type TrailerAnswer = DataOf<{ msg?: string; trailers?: TrailerRecord } | undefined>;

/** A trailer as the edit form hands it in. `reasonText` says why the status was changed. */
type TrailerChanges = {
  id: Id;
  image?: string;
  registration_number?: string;
  make?: string;
  model?: string;
  ownership_type?: string;
  wheel_plan?: Id;
  reasonText?: string;
  status?: string;
  client_id?: Id;
};

export const trailersService = {
  getSignatoryTrailers: (page = 1, client_id?: Id, status?: string) =>
    call<DataOf<TrailerList>>({
      path: urlConstants.trailers,
      page,
      filters: { client_id, status },
      accept: 'body',
    }),

  addSignatoryTrailer: (form: FormParts) =>
    call<TrailerAnswer>({
      path: urlConstants.trailers,
      body: form,
      accept: 'body',
      busy: true,
    }),

  updateSignatoryTrailer: ({ id, ...changes }: TrailerChanges) =>
    call<TrailerAnswer>({
      method: 'put',
      path: pathTo(urlConstants.trailers, id),
      body: filled(changes),
      accept: 'body',
      busy: true,
    }),

  getSingleTrailerById: (id: Id) =>
    call<TrailerAnswer>({ path: pathTo(urlConstants.trailer, id), accept: 'body' }),

  /** Every trailer that the account may see. */
  getTrailerDropdown: () =>
    call<DataOf<TrailerRecord[]>, TrailerRecord[]>({
      method: 'post',
      path: urlConstants.trailerDropdown,
      accept: 'http',
      // The list comes with any `status`.
      check: body => body.data !== undefined,
      pick: body => body.data,
    }),

  /** The trailer's plan is the first in the list. A trailer without one has an empty list, or none. */
  getTrailerWheelPlanByTrailerNumber: (trailer_number: string) =>
    call<{ data?: { wheel_plan?: WheelPlan[] } }>({
      path: urlConstants.trailerWheelPlanByNumber,
      body: { trailer_number },
      accept: 'any',
    }),
};
