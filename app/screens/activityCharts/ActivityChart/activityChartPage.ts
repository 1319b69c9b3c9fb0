import type { ActivityChart } from '@/records/activityChart';
import { colors } from '@/theme';
import { hexToRgba } from '@/utils/colors';
import { scriptLiteral } from '@/utils/scriptLiteral';

import type { ChartKind } from '../fetchChart';
import { text as script, type Given } from './chart.page';

type Page = { library: string; type: ChartKind; chart: ActivityChart; isLandscape: boolean };

/** The page is drawn larger and shown at this scale: chart and table need much room. */
const scale = 0.6;

/** A page with the chart of some days, and their table below. It contains everything that it needs. */
export function activityChartPage({ library, type, chart, isLandscape }: Page): string {
  const given: Given = {
    type,
    isLandscape,
    scale,
    rows: chart.data.graph_data,
    markers: chart.data.infringements ?? [],
    days: chart.activityData,
    slider: {
      background: hexToRgba(colors.primary, 0.1),
      line: hexToRgba(colors.lightGreen, 0.2),
      handle: colors.lightGreen,
    },
  };
  return `<!doctype html>
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1, user-scalable=no">
<style>${style}</style>
<div id="chart-container"><div id="chart"></div><div id="days"></div></div>
<script>${library}</script>
<script>
const given = ${scriptLiteral(given)};
${script}
</script>`;
}

const style = `
  html, body { height: 100%; margin: 0; overflow: hidden; background: white; font-family: sans-serif; }
  #chart-container { position: absolute; top: 0; left: 0; transform-origin: 0 0; overflow-y: auto; }
  #days { margin: 50px 4px 80px; }
  table { width: 100%; border-collapse: collapse; table-layout: fixed; }
  th, td { padding: 10px 0; text-align: center; overflow-wrap: anywhere; }
  .day { display: block; width: 100%; margin-top: 8px; padding: 0; border: 1px solid #ccc; border-radius: 8px;
    background: #f1f2f7; font: inherit; font-size: 23px; color: black; cursor: pointer;
    content-visibility: auto; contain-intrinsic-height: auto 100px; }
  /* Eight columns in two rows of four, with each name above its time. */
  .narrow .day table { display: grid; grid-template-columns: repeat(4, 1fr); }
  .narrow .day tr { display: contents; }
  .narrow .day td { order: 1; padding-top: 0; }
  .narrow .day th:nth-child(n + 5) { order: 2; }
  .narrow .day td:nth-child(n + 5) { order: 3; }
  .narrow .day { font-size: 25px; }
  .periods { font-size: 22px; }
  .periods th:nth-child(2), .periods th:nth-child(3) { width: 15%; }
  .periods th:last-child { width: 26%; }
  .details { position: fixed; inset: 0; display: flex; align-items: center; justify-content: center;
    background: rgba(0, 0, 0, 0.5); }
  .details > div { box-sizing: border-box; width: 85%; max-height: 85%; overflow: auto; padding: 20px;
    border-radius: 12px; background: white; font-size: 24px; }
  .details header { display: flex; align-items: center; justify-content: space-between; font-weight: bold; }
  .details button { width: 74px; height: 74px; border: 0; background: none; font-size: 44px; }`;
