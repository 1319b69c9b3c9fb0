import { signIn } from './app';
import { measureLongList } from './longList';

const textOf = (index: number) => `Message ${index} to the support desk`;

/** Larger than in use, so that the pages and not the server set the pace. */
const perPage = 250;

export default () =>
  measureLongList({
    name: 'a live chat',
    fill({ control }, size) {
      control.clear();
      const last_page = Math.ceil(size / perPage);
      for (let current_page = 1; current_page <= last_page; current_page++) {
        const start = (current_page - 1) * perPage;
        const data = Array.from({ length: Math.min(perPage, size - start) }, (_, i) => ({
          id: size - start - i,
          message: textOf(start + i),
          sender_id: i % 2 ? 11 : 51,
          user: { full_name: i % 2 ? 'Tom Hartley' : 'Priya Shah' },
          status: 2,
          created_at: '2025-03-05T09:00:00Z',
        }));
        control.addRule({
          match: { path: `/api/ticketing_live_chat_history?page=${current_page}` },
          times: 'always',
          answer: { status: 200, data: { data, current_page, last_page } },
        });
      }
    },
    async open(page, size) {
      await signIn(page, 'driver');
      for (const name of ['Menu', 'Tech Support', 'Live Chat'])
        await page.getByRole('button', { name, exact: true }).filter({ visible: true }).last().click();
      const row = (index: number) => page.getByText(textOf(index), { exact: true });
      await row(0).waitFor();
      return { first: row(0), last: row(size - 1) };
    },
  });
