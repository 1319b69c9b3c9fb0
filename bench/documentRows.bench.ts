import { format, subDays } from 'date-fns';

import { measureLongList } from './longList';
import { openVehicleDocuments } from './vehicleDocuments';

/** Each row has a day of its own, by which it is found. */
const dayOf = (index: number) => subDays(new Date(2025, 2, 5), index);

/** Larger than in use, so that the pages and not the server set the pace. */
const perPage = 250;

export default () =>
  measureLongList({
    name: 'a list of later documents',
    fill({ control }, size) {
      control.clear();
      const last_page = Math.ceil(size / perPage);
      for (let current_page = 1; current_page <= last_page; current_page++) {
        const start = (current_page - 1) * perPage;
        const data = Array.from({ length: Math.min(perPage, size - start) }, (_, i) => ({
          id: start + i + 1,
          service: 'PMI',
          actual_mot: format(dayOf(start + i), 'yyyy-MM-dd'),
          path: ['sheet.pdf'],
          pmi_sheet_id: 1,
        }));
        control.addRule({
          match: { path: `/api/v3/vehicle-document-center/1?page=${current_page}` },
          times: 'always',
          answer: { status: 200, data, pagination: { current_page, last_page } },
        });
      }
    },
    async open(page, size) {
      await openVehicleDocuments(page);
      const row = (index: number) => page.getByText(format(dayOf(index), 'dd-MMM-yyyy'), { exact: true });
      await row(0).waitFor();
      return { first: row(0), last: row(size - 1) };
    },
  });
