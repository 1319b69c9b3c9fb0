import { signIn, withApp, type Measurement, type OpenApp } from './app';
import { typingRatio } from './keysToPaint';

/** Opens a driver's chat with this many messages loaded, and gives its text field. */
async function openChat({ newPage, control }: OpenApp, size: number) {
  const data = Array.from({ length: size }, (_, i) => ({
    id: size - i,
    comment: `Message ${size - i}`,
    created_at: '2025-03-05T09:00:00Z',
    user: { id: 11 + (i % 2), full_name: 'Claire Dobson' },
    images: [],
  }));
  control.addRule({
    match: { path: '/api/get-infringement-comments' },
    answer: { data: { comments: { data, current_page: 1, last_page: 1 } } },
  });
  const page = await newPage();
  await signIn(page, 'driver');
  await page.getByRole('button', { name: 'Menu' }).filter({ visible: true }).click();
  await page.getByText('Tacho Infringements & Letters').click();
  await page.getByRole('button', { name: 'Chat' }).last().click();
  await page.getByText(size ? `Message ${size}` : 'No Data Found').waitFor();
  return page.getByLabel('Message', { exact: true });
}

const measureChat = (): Promise<Measurement[]> =>
  withApp(async app => [
    {
      name: 'From key to paint in a chat of 1000 messages, against an empty one',
      ratio: await typingRatio(await openChat(app, 1000), await openChat(app, 0)),
      goal: 1.5,
    },
  ]);

export default measureChat;
