import { signIn } from './app';
import { measureLongList } from './longList';

const nameOf = (index: number) => `Check ${String(index).padStart(4, '0')}`;

/** Larger than in use, so that the pages and not the server set the pace. */
const perPage = 250;

export default () =>
  measureLongList({
    name: 'a report list',
    fill({ control }, size) {
      control.clear();
      const last_page = Math.ceil(size / perPage);
      for (let current_page = 1; current_page <= last_page; current_page++) {
        const start = (current_page - 1) * perPage;
        const data = Array.from({ length: Math.min(perPage, size - start) }, (_, i) => ({
          id: start + i + 1,
          title: 'YJ21 KLM 05-Mar-2025',
          user: { full_name: 'Tom Hartley' },
          form_name: nameOf(start + i),
          created_at: '2025-03-05T06:12:00.000Z',
        }));
        control.addRule({
          match: { path: `/api/v3/driver-defect-reports?page=${current_page}&` },
          times: 'always',
          answer: { data, current_page, last_page },
        });
      }
    },
    async open(page, size) {
      await signIn(page, 'driver');
      for (const name of ['Menu', 'Reports', 'Vehicle Check Defects'])
        await page.getByRole('button', { name, exact: true }).filter({ visible: true }).click();
      const row = (index: number) => page.getByText(nameOf(index), { exact: true });
      await row(0).waitFor();
      return { first: row(0), last: row(size - 1) };
    },
  });
