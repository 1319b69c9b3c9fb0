import { signIn } from './app';
import { measureLongList } from './longList';

const plateOf = (index: number) => `AB12 ${String(index).padStart(4, '0')}`;
/** Larger than in use, so that the pages and not the server set the pace. */
const perPage = 250;

export default () =>
  measureLongList({
    name: 'the tacho schedules',
    fill({ control }, size) {
      control.clear();
      const last_page = Math.ceil(size / perPage);
      for (let current_page = 1; current_page <= last_page; current_page++) {
        const start = (current_page - 1) * perPage;
        const data = Array.from({ length: Math.min(perPage, size - start) }, (_, i) => ({
          id: start + i + 1,
          vehicle: { registration_number: plateOf(start + i) },
          company: { full_name: 'Fairbeck Haulage' },
          download_status: i % 5,
          tacho_file_statuses_count: i % 100,
          due_date_attr: '05/03/2025 09:00',
        }));
        control.addRule({
          match: { path: `/api/V1/vehicle_schedule?*&page=${current_page}` },
          times: 'always',
          answer: { code: 200, data: { data, current_page, last_page } },
        });
      }
    },
    async open(page, size) {
      await signIn(page, 'client');
      for (const name of ['Menu', 'Traffic', 'Tacho Schedules'])
        await page.getByRole('button', { name, exact: true }).filter({ visible: true }).last().click();
      const row = (index: number) => page.getByText(plateOf(index), { exact: true });
      await row(0).waitFor();
      return { first: row(0), last: row(size - 1) };
    },
  });
