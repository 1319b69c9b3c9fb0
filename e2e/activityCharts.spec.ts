import type { Locator } from '@playwright/test';

import { button, expect, framedPage, openMenu, press, signIn, test } from './journey';

test.use({ clockStart: '2024-03-06T12:00:00Z' });

const start = 1709643600000;
const hour = 3600_000;
const day = (activityRecordDate: number, work: number) => ({
  activityRecordDate,
  available: 0,
  break: 45,
  driving: 480,
  rest: 600,
  shortrest: 0,
  unknown: 0,
  work,
  sub_row: [{ activity: 3, activity_start_time: '08:00', activity_end_time: '16:00', duration: '08:00' }],
});
const marker = (title: string, time: string) => ({
  name: 'infringement',
  coord: [`2024-03-05 ${time}`, 8],
  value: [title, 'More than <b>4.5</b> hours'],
});

/** Where the chart shows a moment at a level, from its upper left corner. */
const placeOf = (diagram: Locator, moment: number, level: number, above = 0) =>
  diagram.evaluate(
    (element: HTMLElement, { at, above }) => {
      const scale = element.getBoundingClientRect().width / element.offsetWidth;
      const drawn = (globalThis as any).echarts.getInstanceByDom(element);
      const [x, y] = drawn.convertToPixel({ xAxisIndex: 0, yAxisIndex: 0 }, at);
      return { x: x * scale, y: (y - above) * scale };
    },
    { at: [moment, level], above },
  );

/** The visible part of the chart's time, in percent. */
const shownPart = (diagram: Locator) =>
  diagram.evaluate(element => {
    const { start, end } = (globalThis as any).echarts.getInstanceByDom(element).getOption().dataZoom[0];
    return [start, end];
  });

/** Zooms in, and gives the width of the chart and of its widest bar in this colour. */
const zoomTo = (diagram: Locator, percent: [start: number, end: number], colour: string) =>
  diagram.evaluate(
    (element, { percent: [start, end], colour }) => {
      const drawn = (globalThis as any).echarts.getInstanceByDom(element);
      drawn.dispatchAction({ type: 'dataZoom', start, end });
      const [from, to] = drawn.getModel().getComponent('xAxis').axis.getExtent();
      const shapes: any[] = drawn.getZr().storage.getDisplayList(true);
      const bars = shapes.filter(({ type, style }) => type === 'rect' && style.fill === colour);
      return { chart: to - from, bar: Math.max(...bars.map(({ shape }) => shape.width)) };
    },
    { percent, colour },
  );

test('a manager sees what a driver did on some days, and where he broke the rules', async ({
  page,
  backEnd,
  standIn,
}) => {
  standIn.world.accounts.find(({ username }) => username === 'driver')!.driver!.tachoCard = 'DB1';
  backEnd.answerNext('POST /api/V1/report/all-activity', {
    answer: { data: { Tom: [day(1709596800, 125), day(1709683200, 60)] } },
  });
  backEnd.answerNext('POST /api/V2/report/vehicle-activity-graph', {
    answer: {
      data: {
        TOM_HARTLEY: {
          graph_data: [
            { value: [start, start + hour, 10, 'Card In', 0, 'AB12 CDE'], itemStyle: { color: '#05683a' } },
            { value: [start + hour, start + 9 * hour, 8, 'Drive'], itemStyle: { color: '#28a745' } },
          ],
          infringements: [marker('Short break', '12:00:00'), marker('Missing entry', '12:00:00')],
        },
      },
    },
  });
  await signIn(page, 'manager');
  await openMenu(page, 'Traffic', 'Activity Charts', 'Driver');
  await press(page, 'Tom Hartley');
  await press(page, '5 March 2024');
  await press(page, '6 March 2024');
  await press(page, 'Done');

  const asked = {
    company_name: 'Fairbeck Haulage',
    card_number: ['DB1'],
    start_date: '2024-03-05',
    end_date: '2024-03-06',
    type: 'Driver',
  };
  const [days] = await backEnd.expectReceived('POST /api/V1/report/all-activity');
  const [graph] = await backEnd.expectReceived('POST /api/V2/report/vehicle-activity-graph');
  expect([days.body, graph.body]).toEqual([asked, asked]);
  await expect(page.getByText('TOM HARTLEY', { exact: true })).toBeVisible();

  const chart = await framedPage(page, 'Activity chart');
  await expect(chart.getByRole('button', { name: /5-3-2024 .*02:05/ })).toBeVisible();
  await chart.getByRole('button', { name: /5-3-2024/ }).click();
  await expect(chart.getByRole('cell', { name: 'DRIVING', exact: true })).toBeVisible();
  await expect(button(page, 'Turn')).toBeVisible();

  const diagram = chart.locator('#chart');
  // The times of the bars are five hours too late in the answer.
  const cardIn = start - 5 * hour;
  await diagram.hover({ position: await placeOf(diagram, cardIn + hour / 2, 9) });
  await expect(chart.getByText('05-03-2024 08:00')).toBeVisible();

  const infringed = Date.parse('2024-03-05T12:00:00Z');
  await diagram.click({ position: await placeOf(diagram, infringed, 8, 50) });
  const details = chart.getByRole('dialog');
  for (const title of ['Short break', 'Missing entry'])
    await expect(details.getByText(`${title} : More than <b>4.5</b> hours`)).toBeVisible();
  await details.getByRole('button', { name: 'Close' }).click();

  // Scrolling the page with a finger on the slider must not zoom.
  const { x, y, width, height } = (await diagram.boundingBox())!;
  await page.mouse.move(x + width / 2, y + height - 20);
  await page.mouse.down();
  await page.mouse.move(x + width / 2 + 10, y + height - 60, { steps: 5 });
  await page.mouse.up();
  expect(await shownPart(diagram)).toEqual([0, 100]);

  // This part lies within eight hours of driving, so a single bar fills it.
  const shown = await zoomTo(diagram, [50, 55], '#28a745');
  expect(shown.bar).toBeCloseTo(shown.chart);
});
