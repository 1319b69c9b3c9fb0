import { pageBridge } from '@/platform/pageBridge';

import { escaped } from './render';

/** A page of the main web host, made for desktop browsers. */
export const tablePage = (title: string, body: string, script = '') => `<!doctype html><html lang="en"><head>
<meta charset="utf-8"><title>${escaped(title)}</title><style>
  body { margin: 0; font: 15px/1.4 Helvetica, Arial, sans-serif; color: #222b3a; background: #fff; }
  header { display: flex; align-items: center; flex-wrap: wrap; gap: 10px; padding: 10px 14px; }
  h1 { flex: 1; margin: 0; font-size: 20px; color: #2c478b; }
  table { border-collapse: collapse; width: 100%; }
  th, td { padding: 4px 8px; border: 1px solid #d5dae7; text-align: left; white-space: nowrap; }
  thead th { background: #2c478b; color: #fff; }
  button, input, select { min-height: 40px; padding: 0 12px; border: 1px solid #8a93a8; border-radius: 6px; background: #fff; color: inherit; font: inherit; }
  button { color: #2c478b; font-weight: 600; }
  .overdue { color: #b3261e; }
  .legend-item { padding: 4px 8px; }
  .window { position: fixed; inset: 0; display: flex; align-items: center; justify-content: center; background: #0006; }
  .window > div { display: grid; gap: 10px; min-width: 260px; padding: 20px; border-radius: 10px; background: #fff; }
</style><script>${pageBridge}</script></head><body>${body}<script>${script}</script></body></html>`;

export const row = (cells: string[], tag = 'td') =>
  `<tr>${cells.map(cell => `<${tag}>${cell}</${tag}>`).join('')}</tr>`;

/** `data-` attributes with values from records. */
export const data = (fields: Record<string, unknown>) =>
  Object.entries(fields)
    .map(([name, value]) => `data-${name}="${escaped(String(value))}"`)
    .join(' ');
