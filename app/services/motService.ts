import { urlConstants } from '@/constants/urlConstants';
import type { MotSearchHistoryItem } from '@/records/government';
import { setMotSearchHistoryList } from '@/store/slices/reportsSlice';
import { store } from '@/store/store';

import { call, type DataOf } from './api';

/** The look-ups of MOT and tax that the back end remembers. */
export const motService = {
  getMotSearchHistoryData: () =>
    call<Partial<DataOf<MotSearchHistoryItem[]>>>({
      path: urlConstants.motSearchHistoryList,
      accept: 'body',
      keep: body => store.dispatch(setMotSearchHistoryList(body.data ?? [])),
      busy: true,
    }),
};
