import { signInToNetwork, withApp, type Measurement, type OpenApp } from './app';
import { typingRatio } from './keysToPaint';

/** Opens a post with this many comments loaded, and gives its text field. */
async function openPost({ newPage, control }: OpenApp, size: number) {
  const comments = Array.from({ length: size }, (_, i) => ({
    id: 1 + (i % 9),
    full_name: 'Ben Cole',
    username: 'ben_cole',
    comment_id: i + 1,
    comment: `Comment ${i + 1}`,
    created_at: '2025-03-05T09:00:00',
    replies: i % 3,
  }));
  control.addRule({
    match: { path: '/ai/social_post_all_comments' },
    answer: { comments, pagination: { current_page: 1, total_pages: 1 } },
  });
  const page = await newPage();
  await signInToNetwork(page);
  await page.getByRole('button', { name: 'Comment', exact: true }).first().click();
  await page.getByText('Comment 1', { exact: true }).waitFor();
  return page.getByLabel('Your comment');
}

const measureCommentField = (): Promise<Measurement[]> =>
  withApp(async app => [
    {
      name: 'From key to paint in the comment field under 1000 comments, against 10',
      ratio: await typingRatio(await openPost(app, 1000), await openPost(app, 10)),
      goal: 1.5,
    },
  ]);

export default measureCommentField;
