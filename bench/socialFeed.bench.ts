import { signInToNetwork } from './app';
import { measureLongList } from './longList';

const captionOf = (index: number) => `Post ${String(index).padStart(4, '0')}`;

/** Larger than in use, so that the app is measured and not the server. */
const perPage = 250;

const photos = ['road/dawn-1', 'road/rain-31', 'road/dawn-40'];

/** Mostly no photos, since high rows would only make the list longer. */
const mediaOf = (index: number, origin: string) =>
  photos
    .slice(0, [1, 0, 0, 0, 0, 3, 0, 0, 0, 0][index % 10])
    .map(name => ({ type: 'picture', file_path: `${origin}/uploads/${name}.png` }));

export default () => {
  let origin = '';
  return measureLongList({
    name: 'the home feed',
    fill: app => void (origin = app.origin),
    async open(page, size) {
      await page.route('**/ai/social_feed', (route, request) => {
        const current_page = Number(/name="page"\s+(\d+)/.exec(request.postData() ?? '')?.[1]);
        const start = (current_page - 1) * perPage;
        const posts = Array.from({ length: Math.min(perPage, size - start) }, (_, i) => ({
          id: start + i + 1,
          user: { id: (i % 20) + 100, full_name: 'Tom Hartley', username: 'tom_h' },
          caption: captionOf(start + i),
          media: mediaOf(i, origin),
          created_at: '2025-03-05T06:12:00.000000',
          likes: i % 30,
          comments: i % 7,
          place: i % 5 ? '' : 'Leeds, West Yorkshire',
        }));
        return route.fulfill({
          json: { posts, pagination: { current_page, total_pages: Math.ceil(size / perPage) } },
        });
      });
      await signInToNetwork(page);
      const row = (index: number) => page.getByText(captionOf(index), { exact: true });
      await row(0).waitFor();
      return { first: row(0), last: row(size - 1) };
    },
  });
};
