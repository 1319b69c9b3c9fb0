import { ratioInTurns, signIn, withApp, type Measurement, type OpenApp } from './app';
import { longestPause } from './longestPause';

const parts = 300;

/** The longest pause while a long answer comes in, below an earlier conversation. */
async function pauseOfAnswer({ newPage, world, ruvo }: OpenApp, before: number): Promise<number> {
  world.accounts.find(({ username }) => username === 'client')!.laidOver = { ai_policy: 1 };
  const page = await newPage();
  await signIn(page, 'client');
  await page.getByRole('button', { name: 'RUVO AI Assistant' }).click();
  await page.getByPlaceholder('Ask RUVO anything').fill('Hello');
  await page.getByRole('button', { name: 'Send' }).click();
  await page.getByText('How can I assist you?').waitFor();

  const say = async (count: number, last: string) => {
    for (let i = 0; i < count; i++) ruvo.tell(`Vehicle ${i},due`);
    ruvo.tell(last);
    await page.getByText(last).waitFor();
  };
  if (before) await say(before, 'So far');
  const pause = await longestPause(page, () => say(parts, 'That is all'));
  await page.context().close();
  return pause;
}

export default async function assistant(): Promise<Measurement[]> {
  const ratio = await withApp(app =>
    ratioInTurns(
      5,
      () => pauseOfAnswer(app, 1000),
      () => pauseOfAnswer(app, 0),
    ),
  );
  return [
    { name: 'assistant: longest pause of an answer after 1,000 entries, against none', ratio, goal: 1.5 },
  ];
}
