import { urlConstants } from '@/constants/urlConstants';
import type { Id } from '@/records/common';

import { call, pathTo } from './api';

/** Inspection sheets from the workshops' own service. */
export const gorvelService = {
  /** The addresses of the sheets in a set. */
  getPMIPDFDocument: (id: Id) =>
    call<{ data?: string[] | null }>({
      path: pathTo(urlConstants.gorvelPMIPDFS, id),
      accept: 'http',
    }),
};
