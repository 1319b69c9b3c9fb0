import { middle, press, signIn, withApp, type Measurement, type OpenApp } from './app';

const sizes = { long: 1000, short: 20 };
const plateOf = (index: number) => `AB12 ${String(index).padStart(4, '0')}`;

/** The time from presses on vehicles to the frame that shows them as chosen. */
async function pressTags(app: OpenApp, size: number): Promise<number> {
  app.control.clear();
  app.control.addRule({
    match: { path: '/api/V1/get_vehicles' },
    times: 'always',
    answer: {
      code: 200,
      data: Array.from({ length: size }, (_, i) => ({ registration_number: plateOf(i) })),
    },
  });
  const page = await app.newPage();
  await signIn(page, 'client');
  await press(page, 'Menu', 'Traffic', 'Tacho Instant Downloads');
  await page.getByRole('button', { name: plateOf(0), exact: true }).click();
  const times: number[] = [];
  for (let index = 1; index < 16; index++) {
    const tag = page.getByRole('button', { name: plateOf(index), exact: true });
    times.push(
      await tag.evaluate(
        element =>
          new Promise<number>(resolve => {
            const { port1, port2 } = new MessageChannel();
            const pressed = performance.now();
            port1.onmessage = () => resolve(performance.now() - pressed);
            (element as HTMLElement).click();
            requestAnimationFrame(() => port2.postMessage(0));
          }),
      ),
    );
  }
  await page.context().close();
  return middle(times);
}

export default () =>
  withApp(async (app): Promise<Measurement[]> => {
    const ratios: number[] = [];
    for (let run = 0; run < 3; run++)
      ratios.push((await pressTags(app, sizes.long)) / (await pressTags(app, sizes.short)));
    return [
      {
        name: `From a press on one of ${sizes.long} vehicle tags to its picture, against one of ${sizes.short}`,
        ratio: middle(ratios),
        goal: 1.5,
      },
    ];
  });
