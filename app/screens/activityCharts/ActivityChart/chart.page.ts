import type { CustomSeriesRenderItem } from 'echarts';

import type {
  ActivityDaySummary,
  ActivityGraphRow,
  ActivityInfringementMarker,
} from '@/records/activityChart';

import type { ChartKind } from '../fetchChart';

/** The bundler replaces this with the script of this file, which `activityChartPage` puts after the chart library. */
export declare const text: string;

/** The data that the page has as `given`. Texts of the back end are only shown as texts, never as markup. */
export type Given = {
  type: ChartKind;
  isLandscape: boolean;
  /** The page is drawn larger and shown at this scale. */
  scale: number;
  rows: ActivityGraphRow[];
  markers: ActivityInfringementMarker[];
  days: ActivityDaySummary[];
  slider: { background: string; line: string; handle: string };
};
declare const given: Given;
declare const echarts: typeof import('echarts');

const hour = 3600000;
const fiveHours = 5 * hour;
const isDriver = given.type === 'Driver';
const container = document.getElementById('chart-container')!;
const area = document.getElementById('chart')!;
const table = document.getElementById('days')!;

function make<Tag extends keyof HTMLElementTagNameMap>(tag: Tag, text?: unknown, parts: Node[] = []) {
  const element = document.createElement(tag);
  if (text !== undefined && text !== null) element.textContent = String(text);
  element.append(...parts);
  return element;
}

/** Width and height of the page in points of the phone. Turned, the page is as wide as the phone is high. */
const pageSize = () => (given.isLandscape ? [innerHeight, innerWidth] : [innerWidth, innerHeight]);

function fit() {
  const [width, height] = pageSize().map(length => length / given.scale);
  const turn = given.isLandscape ? `translateX(${innerWidth}px) rotate(90deg) ` : '';
  container.classList.toggle('narrow', width < 1000);
  container.style.width = `${width}px`;
  container.style.height = `${height}px`;
  container.style.transform = `${turn}scale(${given.scale})`;
  area.style.height = `${height * (given.isLandscape ? (isDriver ? 0.95 : 1) : 0.8)}px`;
}
fit();

const two = (number: number) => String(number).padStart(2, '0');
const formatTime = (minutes: number) => `${two(Math.floor(minutes / 60))}:${two(Math.floor(minutes % 60))}`;
function formatDate(seconds: number) {
  const day = new Date(seconds * 1000);
  return [day.getUTCDate(), day.getUTCMonth() + 1, day.getUTCFullYear()].join('-');
}
function formatMoment(time: number) {
  const at = new Date(time);
  const day = [two(at.getDate()), two(at.getMonth() + 1), at.getFullYear()].join('-');
  return `${day} ${two(at.getHours())}:${two(at.getMinutes())}`;
}

type Bar = {
  name: string;
  value: [start: number, end: number, level: number];
  itemStyle: { color: string };
  label?: string;
};

/** The bars by category, in the order in which the categories first occur. */
const categories = new Map<string, { color: string; bars: Bar[] }>();
for (const { value, itemStyle } of given.rows) {
  const [start, end, level, category, , label] = value;
  const color = itemStyle?.color || '#888';
  const bars = categories.get(category)?.bars ?? [];
  bars.push({
    name: category,
    value: [start - fiveHours, end - fiveHours, level],
    itemStyle: { color },
    label,
  });
  categories.set(category, { color, bars });
}
const first = given.rows[0].value[0] - 2 * fiveHours;
const last = given.rows[given.rows.length - 1].value[1];

const arrows: Record<string, string | undefined> = { 'Card In': '↓', 'Card Out': '↑', 'Vehicle Used': '↓' };
const [labelSize, arrowSize] = isDriver ? [24, 20] : [16, 15];
const warning = `image://data:image/svg+xml;utf8,${encodeURIComponent(
  '<svg xmlns="http://www.w3.org/2000/svg" width="50" height="50" viewBox="0 0 50 50">' +
    '<path d="M25 4 48 45H2z" fill="#ffc107" stroke="#a40000" stroke-width="3" stroke-linejoin="round"/>' +
    '<path d="M25 18v13M25 36v3" stroke="#a40000" stroke-width="5"/></svg>',
)}`;

const withLabels = [...categories.values()]
  .flatMap(({ bars }) => bars)
  .filter(({ name }) => arrows[name])
  .sort((a, b) => a.value[0] - b.value[0]);
let room = { scale: 0, bars: new Set<Bar>() };

/**
 * Whether a bar has room for its label, which reaches over the following bars of the same height. If days stand close
 * together, some labels only appear after zooming in.
 */
function hasRoomForLabel(bar: Bar, scale: number) {
  if (room.scale !== scale) {
    const free: Record<number, number> = {};
    const bars = withLabels.filter(({ value: [start, , level] }) => {
      if (start * scale < free[level]) return false;
      free[level] = start * scale + 2.5 * labelSize;
      return true;
    });
    room = { scale, bars: new Set(bars) };
  }
  return room.bars.has(bar);
}

/** Draws a bar, cut off at the edges of the visible part. */
const drawBar =
  (bars: Bar[]): CustomSeriesRenderItem =>
  (params, api) => {
    const bar = bars[params.dataIndex];
    const [start, finish, level] = bar.value;
    const [x, top] = api.coord([start, level]);
    const [end, bottom] = api.coord([finish, 0]);
    const plot = params.coordSys as unknown as { x: number; width: number };
    const left = Math.max(x, plot.x);
    const right = Math.min(end, plot.x + plot.width);
    if (right < left) return null;

    const rectangle = {
      type: 'rect' as const,
      z2: 20 - level,
      shape: { x: left, y: top, width: Math.max(right - left, 1), height: bottom - top },
      style: { fill: bar.itemStyle.color },
    };
    if (!arrows[bar.name] || x < plot.x) return { type: 'group', children: [rectangle] };

    const [widthOfFiveHours] = api.size!([fiveHours, 0]) as number[];
    const label = hasRoomForLabel(bar, widthOfFiveHours / fiveHours)
      ? `{label|${(bar.label ?? '').replace(/[{}|]/g, ' ')}}\n`
      : '';
    const caption = {
      type: 'text' as const,
      z2: 30,
      x: left,
      y: top,
      rotation: Math.PI / 6,
      style: {
        text: `${label}{arrow|${arrows[bar.name]}}\n`,
        align: 'left' as const,
        verticalAlign: 'bottom' as const,
        rich: {
          label: { fontSize: labelSize, fontWeight: 'bold' as const, fill: '#000' },
          arrow: { fontSize: arrowSize, fill: '#ff0000' },
        },
      },
    };
    return { type: 'group', children: [rectangle, caption] };
  };

const markPoint = {
  symbol: warning,
  symbolSize: 50,
  symbolOffset: [0, -50] as [number, number],
  label: { show: false },
  data: given.markers,
};

type Item = { name: string; value: Bar['value']; color: string };

function tipOf({ name, value: [start, end], color }: Item) {
  if (name === 'infringement') return '';
  const dot = make('span', '● ');
  dot.style.color = color;
  const isMoment = name === 'Card In' || name === 'Card Out';
  const period = ` - ${formatMoment(end)} ( Duration: ${formatTime((end - start) / 60000)} )`;
  return make('div', undefined, [
    dot,
    document.createTextNode(`${name}: ${formatMoment(start)}${isMoment ? '' : period}`),
  ]);
}

const chart = echarts.init(area, null, { renderer: 'canvas' });
const levels: Record<number, string | undefined> = { 2: 'Rest/Break', 4: 'Available', 6: 'Work', 8: 'Drive' };
chart.setOption({
  animation: false,
  color: [...categories.values()].map(({ color }) => color),
  grid: { top: 150, bottom: 165, left: 130, right: 80 },
  legend: {
    data: [...categories.keys()],
    icon: 'rect',
    itemWidth: 30,
    itemHeight: 20,
    textStyle: { color: 'black', fontSize: 21 },
  },
  tooltip: {
    trigger: 'item',
    triggerOn: 'mousemove|click',
    confine: true,
    formatter: tipOf,
    textStyle: { fontSize: 21 },
    extraCssText: 'max-width: 90%; white-space: normal;',
  },
  xAxis: {
    type: 'time',
    name: 'Time',
    nameTextStyle: { fontSize: 22 },
    // Fewer times on a small phone, so that they don't overlap.
    splitNumber: Math.min(24, Math.floor(pageSize()[0] / 45)),
    min: first,
    max: last,
    axisLabel: {
      rotate: 45,
      hideOverlap: true,
      fontSize: 18,
      rich: { primary: { fontSize: 20, fontWeight: 'bold' } },
    },
    splitLine: { show: true, lineStyle: { type: 'solid', color: '#e0e0e0', width: 1 } },
  },
  yAxis: {
    type: 'value',
    name: 'Mode',
    nameLocation: 'end',
    nameGap: 10,
    nameTextStyle: { fontSize: 22 },
    min: 0,
    max: 20,
    interval: 2,
    axisLabel: { fontSize: 20, formatter: (level: number) => levels[level] ?? '' },
  },
  dataZoom: [
    {
      type: 'slider',
      xAxisIndex: 0,
      filterMode: 'weakFilter',
      start: 0,
      end: 100,
      height: 70,
      bottom: 40,
      // Dragging on the slider must not choose a part of it: somebody who scrolls the page would end up with a few
      // minutes.
      brushSelect: false,
      minValueSpan: hour,
      backgroundColor: given.slider.background,
      showDetail: false,
      selectedDataBackground: { lineStyle: { color: given.slider.line } },
      handleStyle: { color: given.slider.handle },
    },
  ],
  series: [...categories].map(([name, { bars, color }]) => ({
    type: 'custom',
    name,
    color,
    renderItem: drawBar(bars),
    encode: { x: [0, 1], y: 2 },
    data: bars,
    ...(given.markers.length && { markPoint }),
  })),
});

const dayOf = ({ coord: [time] }: ActivityInfringementMarker) => String(time).slice(0, 10);

function showInfringements(day: string) {
  const lines = given.markers
    .filter(marker => dayOf(marker) === day)
    .map(({ value: [title, description] }) =>
      make('p', undefined, [make('b', title), document.createTextNode(` : ${description}`)]),
    );
  const close = make('button', '×');
  close.setAttribute('aria-label', 'Close');
  const details = make('div', undefined, [
    make('div', undefined, [
      make('header', undefined, [document.createTextNode('Infringement Details'), close]),
      ...lines,
    ]),
  ]);
  details.className = 'details';
  details.setAttribute('role', 'dialog');
  close.onclick = () => details.remove();
  container.append(details);
}
chart.on('click', ({ name, data }) => {
  if (name === 'infringement') showInfringements(dayOf(data as ActivityInfringementMarker));
});

const activities = [
  ['REST', '248, 249, 250'],
  ['AVAILABLE', '108, 117, 125'],
  ['WORK', '23, 162, 184'],
  ['DRIVING', '40, 167, 69'],
  ['UNKNOWN', '220, 53, 69'],
  ['SHORT REST', '255, 193, 7'],
  ['BREAK', '0, 123, 255'],
];
const rowOf = (tag: 'th' | 'td', cells: unknown[]) =>
  make(
    'tr',
    undefined,
    cells.map(cell => make(tag, cell)),
  );
const timeOf = (day: ActivityDaySummary) => (isDriver ? day.activityRecordDate : day.timeReal) ?? NaN;

function showPeriods(periods: HTMLTableElement, day: ActivityDaySummary) {
  const rows = (day.sub_row ?? []).map(period => {
    const [name, color] = activities[period.activity] ?? ['', '0, 0, 0'];
    const { activity_start_time, activity_end_time, duration, description } = period;
    const row = rowOf('td', [name, activity_start_time, activity_end_time, duration, description]);
    row.style.backgroundColor = `rgba(${color}, 0.6)`;
    return row;
  });
  periods.replaceChildren(
    rowOf('th', ['Activity', 'Start Time', 'End Time', 'Duration', 'Description']),
    ...rows,
  );
}

/** Fills the table with the days and their minutes. A press on a day shows its details, and closes the last one. */
function populateAccordion(days: ActivityDaySummary[], dateOf: (seconds: number) => string) {
  const parts = days.flatMap(day => {
    const minutes = [day.available, day.break, day.driving, day.rest, day.shortrest, day.unknown, day.work];
    const head = make('button', undefined, [
      make('table', undefined, [
        rowOf('th', ['Date', 'Available', 'Break', 'Driving', 'Rest', 'Short Rest', 'Unknown', 'Work']),
        rowOf('td', [dateOf(timeOf(day)), ...minutes.map(time => formatTime(time || 0))]),
      ]),
    ]);
    head.className = 'day';
    const periods = make('table');
    periods.className = 'periods';
    periods.hidden = true;
    head.onclick = () => {
      const isOpening = periods.hidden;
      for (const other of table.querySelectorAll<HTMLElement>('.periods')) other.hidden = true;
      periods.hidden = !isOpening;
      // Only drawn now: with months of days, the chart's slider would become slow.
      if (isOpening) showPeriods(periods, day);
    };
    return [head, periods];
  });
  table.replaceChildren(...parts);
}
populateAccordion(given.days, formatDate);

type Zoom = { start?: number; end?: number; batch?: Zoom[] };

chart.on('datazoom', event => {
  const zoom = event as Zoom;
  const { start, end } = zoom.batch?.[0] ?? zoom;
  if (start === undefined || end === undefined) return;
  const from = first + ((last - first) * start) / 100;
  const till = first + ((last - first) * end) / 100;
  const isInside = (day: ActivityDaySummary) => timeOf(day) * 1000 >= from && timeOf(day) * 1000 <= till;
  populateAccordion(given.days.filter(isInside), seconds => {
    const at = new Date(seconds * 1000);
    return `${at.toLocaleDateString()} ${at.toLocaleTimeString()}`;
  });
});
addEventListener('resize', () => {
  fit();
  chart.resize();
});
