import { signIn } from './app';
import { measureLongList } from './longList';

const nameOf = (index: number) => `V${String(index).padStart(4, '0')} FLT`;

/** Larger than in use, so that the pages and not the server set the pace. */
const perPage = 250;

export default () =>
  measureLongList({
    name: 'a fleet list',
    fill({ control }, size) {
      control.clear();
      const last_page = Math.ceil(size / perPage);
      for (let current_page = 1; current_page <= last_page; current_page++) {
        const start = (current_page - 1) * perPage;
        const data = Array.from({ length: Math.min(perPage, size - start) }, (_, i) => ({
          id: start + i + 1,
          vehicle_number: nameOf(start + i),
          manufacturer: 'DAF',
          model: 'XF 480',
          year_of_registration: '2021',
          status: 'active',
        }));
        control.addRule({
          match: { path: `/api/v3/vehicles?page=${current_page}&status=all` },
          times: 'always',
          answer: { data, current_page, last_page, active_count: size, inactive_count: 0 },
        });
      }
    },
    async open(page, size) {
      await signIn(page, 'installer');
      await page
        .getByRole('button', { name: 'Vehicles', exact: true })
        .filter({ visible: true })
        .last()
        .click();
      const row = (index: number) => page.getByText(nameOf(index), { exact: true });
      await row(0).waitFor();
      return { first: row(0), last: row(size - 1) };
    },
  });
