import { format, subDays } from 'date-fns';

import { measurePagedList } from './pagedList';
import { openVehicleDocuments } from './vehicleDocuments';

/** The date of each row, by which it is found. */
const dayOf = (index: number) => subDays(new Date(2025, 2, 5), index);

export default () =>
  measurePagedList({
    name: 'a list of later documents',
    open: openVehicleDocuments,
    textOf: index => format(dayOf(index), 'dd-MMM-yyyy'),
    recordOf: index => ({
      id: index + 1,
      service: 'PMI',
      actual_mot: format(dayOf(index), 'yyyy-MM-dd'),
      path: ['sheet.pdf'],
      pmi_sheet_id: 1,
    }),
    pathOf: page => `/api/v3/vehicle-document-center/1?page=${page}`,
    answerOf: ({ data, ...pagination }) => ({ status: 200, data, pagination }),
  });
