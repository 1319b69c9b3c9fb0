/**
 * Draws what the page calls `given`. It stays a text: on phones a function can't tell its source. Texts of the back end
 * get into the page as texts, never as markup.
 */
export const chartScript = String.raw`
const fiveHours = 18000000;
const isDriver = given.type === 'Driver';
const container = document.getElementById('chart-container');
const area = document.getElementById('chart');
const table = document.getElementById('days');

const make = (tag, text, parts) => {
  const element = document.createElement(tag);
  if (text !== undefined && text !== null) element.textContent = text;
  element.append(...(parts || []));
  return element;
};

/** Lying, the page is as wide as the phone is high. */
function fit() {
  const [width, height] = given.isLandscape ? [innerHeight, innerWidth] : [innerWidth, innerHeight];
  container.classList.toggle('narrow', width / given.scale < 1000);
  container.style.width = width / given.scale + 'px';
  container.style.height = height / given.scale + 'px';
  container.style.transform =
    (given.isLandscape ? 'translateX(' + innerWidth + 'px) rotate(90deg) ' : '') + 'scale(' + given.scale + ')';
  area.style.height = (height / given.scale) * (given.isLandscape ? (isDriver ? 0.95 : 1) : 0.8) + 'px';
}
fit();

const two = number => String(number).padStart(2, '0');
const formatTime = minutes => two(Math.floor(minutes / 60)) + ':' + two(Math.floor(minutes % 60));
const formatDate = seconds => {
  const day = new Date(seconds * 1000);
  return [day.getUTCDate(), day.getUTCMonth() + 1, day.getUTCFullYear()].join('-');
};
const formatMoment = time => {
  const at = new Date(time);
  return [two(at.getDate()), two(at.getMonth() + 1), at.getFullYear()].join('-') +
    ' ' + two(at.getHours()) + ':' + two(at.getMinutes());
};

/** Each category with its bars, in the order in which they first appear. */
const categories = new Map();
for (const row of given.rows) {
  const [start, end, level, category, , label] = row.value;
  const color = (row.itemStyle && row.itemStyle.color) || '#888';
  const held = categories.get(category) || { bars: [] };
  held.color = color;
  held.bars.push({
    name: category,
    value: [start - fiveHours, end - fiveHours, level],
    itemStyle: { color },
    label,
  });
  categories.set(category, held);
}
const first = given.rows[0].value[0] - 2 * fiveHours;
const last = given.rows[given.rows.length - 1].value[1];

const arrows = { 'Card In': '↓', 'Card Out': '↑', 'Vehicle Used': '↓' };
const [labelSize, arrowSize] = isDriver ? [24, 20] : [16, 15];
const warning = 'image://data:image/svg+xml;utf8,' + encodeURIComponent(
  '<svg xmlns="http://www.w3.org/2000/svg" width="50" height="50" viewBox="0 0 50 50">' +
  '<path d="M25 4 48 45H2z" fill="#ffc107" stroke="#a40000" stroke-width="3" stroke-linejoin="round"/>' +
  '<path d="M25 18v13M25 36v3" stroke="#a40000" stroke-width="5"/></svg>');

const withLabels = [...categories.values()]
  .flatMap(({ bars }) => bars)
  .filter(({ name }) => arrows[name])
  .sort((a, b) => a.value[0] - b.value[0]);
let room = { scale: 0 };

/** Labels lean over what follows at their height. Where days stand close, some wait until the window is narrower. */
function hasRoomForLabel(bar, scale) {
  if (room.scale !== scale) {
    const free = {};
    const bars = withLabels.filter(({ value: [start, , level] }) => {
      if (start * scale < free[level]) return false;
      free[level] = start * scale + 2.5 * labelSize;
      return true;
    });
    room = { scale, bars: new Set(bars) };
  }
  return room.bars.has(bar);
}

/** A bar may begin before the window, and end after it: it is cut at both edges. */
const drawBar = bars => (params, api) => {
  const bar = bars[params.dataIndex];
  const [x, top] = api.coord([bar.value[0], bar.value[2]]);
  const [end, bottom] = api.coord([bar.value[1], 0]);
  const plot = params.coordSys;
  const left = Math.max(x, plot.x);
  const right = Math.min(end, plot.x + plot.width);
  if (right < left) return null;
  const children = [{
    type: 'rect',
    z2: 20 - bar.value[2],
    shape: { x: left, y: top, width: Math.max(right - left, 1), height: bottom - top },
    style: { fill: bar.itemStyle.color },
  }];
  if (arrows[bar.name] && x >= plot.x) children.push({
    type: 'text',
    z2: 30,
    x: left,
    y: top,
    rotation: Math.PI / 6,
    style: {
      text: (hasRoomForLabel(bar, api.size([fiveHours, 0])[0] / fiveHours)
        ? '{label|' + String(bar.label || '').replace(/[{}|]/g, ' ') + '}\n'
        : '') + '{arrow|' + arrows[bar.name] + '}\n',
      align: 'left',
      verticalAlign: 'bottom',
      rich: {
        label: { fontSize: labelSize, fontWeight: 'bold', fill: '#000' },
        arrow: { fontSize: arrowSize, fill: '#ff0000' },
      },
    },
  });
  return { type: 'group', children };
};

const markPoint = {
  symbol: warning,
  symbolSize: 50,
  symbolOffset: [0, -50],
  label: { show: false },
  data: given.markers,
};

function tipOf({ name, value, color }) {
  if (name === 'infringement') return '';
  const dot = make('span', '● ');
  dot.style.color = color;
  const [start, end] = value;
  const times = name === 'Card In' || name === 'Card Out'
    ? formatMoment(start)
    : formatMoment(start) + ' - ' + formatMoment(end) + ' ( Duration: ' + formatTime((end - start) / 60000) + ' )';
  return make('div', undefined, [dot, name + ': ' + times]);
}

const chart = echarts.init(area, null, { renderer: 'canvas' });
const levels = { 2: 'Rest/Break', 4: 'Available', 6: 'Work', 8: 'Drive' };
chart.setOption({
  animation: false,
  color: [...categories.values()].map(({ color }) => color),
  grid: { top: 150, bottom: 165, left: 130, right: 80 },
  legend: { data: [...categories.keys()], icon: 'rect', itemWidth: 30, itemHeight: 20,
    textStyle: { color: 'black', fontSize: 21 } },
  tooltip: { trigger: 'item', triggerOn: 'mousemove|click', confine: true, formatter: tipOf,
    textStyle: { fontSize: 21 } },
  xAxis: { type: 'time', name: 'Time', nameTextStyle: { fontSize: 22 }, splitNumber: given.isLandscape ? 24 : 12,
    min: first, max: last,
    axisLabel: { rotate: 45, hideOverlap: true, fontSize: 18, rich: { primary: { fontSize: 20, fontWeight: 'bold' } } },
    splitLine: { show: true, lineStyle: { type: 'solid', color: '#e0e0e0', width: 1 } } },
  yAxis: { type: 'value', name: 'Mode', nameLocation: 'end', nameGap: 10, nameTextStyle: { fontSize: 22 },
    min: 0, max: 20, interval: 2, axisLabel: { fontSize: 20, formatter: level => levels[level] || '' } },
  dataZoom: [{ type: 'slider', xAxisIndex: 0, filterMode: 'weakFilter', start: 0, end: 100, height: 70, bottom: 40,
    moveHandleSize: 20, backgroundColor: given.slider.background, showDetail: false,
    selectedDataBackground: { lineStyle: { color: given.slider.line } },
    moveHandleStyle: { color: given.slider.handle } }],
  series: [...categories].map(([name, { bars, color }]) => ({
    type: 'custom', name, color, renderItem: drawBar(bars), encode: { x: [0, 1], y: 2 }, data: bars,
    ...(given.markers.length && { markPoint }),
  })),
});

function showInfringements(day) {
  const lines = given.markers
    .filter(marker => String(marker.coord[0]).slice(0, 10) === day)
    .map(({ value: [title, description] }) =>
      make('p', undefined, [make('b', title), ' : ' + description]));
  const close = make('button', '×');
  close.setAttribute('aria-label', 'Close');
  const details = make('div', undefined, [
    make('div', undefined, [make('header', undefined, ['Infringement Details', close]), ...lines]),
  ]);
  details.className = 'details';
  details.setAttribute('role', 'dialog');
  close.onclick = () => details.remove();
  container.append(details);
}
chart.on('click', ({ name, data }) => {
  if (name === 'infringement') showInfringements(String(data.coord[0]).slice(0, 10));
});

const activities = [
  ['REST', '248, 249, 250'], ['AVAILABLE', '108, 117, 125'], ['WORK', '23, 162, 184'], ['DRIVING', '40, 167, 69'],
  ['UNKNOWN', '220, 53, 69'], ['SHORT REST', '255, 193, 7'], ['BREAK', '0, 123, 255'],
];
const rowOf = (tag, cells) => make('tr', undefined, cells.map(cell => make(tag, cell)));
const timeOf = day => (isDriver ? day.activityRecordDate : day.timeReal);

function showPeriods(periods, day) {
  const rows = (day.sub_row || []).map(period => {
    const [name, color] = activities[period.activity] || ['', '0, 0, 0'];
    const row = rowOf('td', [name, period.activity_start_time, period.activity_end_time, period.duration, period.description]);
    row.style.backgroundColor = 'rgba(' + color + ', 0.6)';
    return row;
  });
  periods.replaceChildren(rowOf('th', ['Activity', 'Start Time', 'End Time', 'Duration', 'Description']), ...rows);
}

/** The days with their minutes. A press shows what a day held, one day at a time. */
function populateAccordion(days, dateOf) {
  table.replaceChildren(...days.flatMap(day => {
    const minutes = [day.available, day.break, day.driving, day.rest, day.shortrest, day.unknown, day.work];
    const head = make('button', undefined, [make('table', undefined, [
      rowOf('th', ['Date', 'Available', 'Break', 'Driving', 'Rest', 'Short Rest', 'Unknown', 'Work']),
      rowOf('td', [dateOf(timeOf(day)), ...minutes.map(time => formatTime(time || 0))]),
    ])]);
    head.className = 'day';
    const periods = make('table');
    periods.className = 'periods';
    periods.hidden = true;
    head.onclick = () => {
      const isOpening = periods.hidden;
      for (const other of table.querySelectorAll('.periods')) other.hidden = true;
      periods.hidden = !isOpening;
      // Only now: with months of days the slider would stick.
      if (isOpening) showPeriods(periods, day);
    };
    return [head, periods];
  }));
}
populateAccordion(given.days, formatDate);

chart.on('datazoom', event => {
  const { start, end } = event.batch ? event.batch[0] : event;
  if (start === undefined || end === undefined) return;
  const from = first + ((last - first) * start) / 100;
  const till = first + ((last - first) * end) / 100;
  const isInside = day => timeOf(day) * 1000 >= from && timeOf(day) * 1000 <= till;
  populateAccordion(given.days.filter(isInside), seconds => {
    const at = new Date(seconds * 1000);
    return at.toLocaleDateString() + ' ' + at.toLocaleTimeString();
  });
});
addEventListener('resize', () => {
  fit();
  chart.resize();
});`;
