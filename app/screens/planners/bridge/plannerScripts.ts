import { colors, heightRatio, widthRatio } from '@/theme';

import { dataOf, hookButtons, pageScript, type HookedButtons } from './hookButtons';

/** Makes a planner fit a phone held sideways. The legend can't be pressed: it would stay grey. */
const fitToPhone = `
addToHead('meta', { name: 'viewport', content: 'width=device-width, initial-scale=0.6' });
Object.assign(document.body.style, {
  margin: 0, padding: 0, width: '${heightRatio(100)}px', height: '${widthRatio(100)}px',
});
whenElementsCome(added => {
  for (const element of added)
    for (const item of [element, ...element.querySelectorAll('.legend-item')]) {
      if (!item.classList.contains('legend-item')) continue;
      const clear = () => { item.style.background = 'transparent'; };
      clear();
      item.onmouseover = item.onmouseenter = item.onfocus = item.onmousedown = item.onmouseup = clear;
    }
});
document.querySelectorAll('*').forEach(element => { element.style.overflow = 'visible'; });`;

/** Sends exported tables to the app instead of downloading them. Waits for the page's library that writes them. */
const hookExport = `
const lookForExport = setInterval(() => {
  const { XLSX } = window;
  if (!XLSX) return;
  clearInterval(lookForExport);
  XLSX.writeFile = (workbook, filename) => {
    const content = XLSX.write(workbook, { bookType: 'xlsx', type: 'base64' });
    tellApp({ type: 'file_export', filename, content, encoding: 'base64' });
  };
}, 500);`;

const plannerScript = (view: HookedButtons['fields'], upload: HookedButtons['fields']) =>
  pageScript(
    fitToPhone,
    hookExport,
    hookButtons([
      { type: 'view_doc', selector: '.view_doc', fields: { ...dataOf('id', 'name'), ...view } },
      { type: 'upload_doc', selector: '.upload_doc', fields: { ...dataOf('id', 'name'), ...upload } },
    ]),
  );

export const vehiclePlannerScript = plannerScript({}, dataOf('vehicle_id'));

export const driverPlannerScript = plannerScript(
  {
    ...dataOf('signature', 'heading'),
    read_understood: ['data-readunderstood'],
    signature_at: ['data-signedat'],
    driver_name: ['data-drivername'],
  },
  { ...dataOf('driver_id'), driver_name: ['data-name'] },
);

/** Shows within the page that a document wasn't found. "OK" also closes the page's own window about it. */
export const documentNotFoundScript = `(() => {
const overlay = document.createElement('div');
overlay.style.cssText = 'position:fixed;inset:0;z-index:9999;display:flex;align-items:center;justify-content:center;background:rgba(0,0,0,.3)';
overlay.innerHTML = '<div role="alertdialog" style="max-width:80%;padding:24px 32px;border-radius:12px;background:#fff;text-align:center;font:18px sans-serif">'
  + '<p style="margin:0 0 20px">Document not found.</p>'
  + '<button style="min-width:96px;min-height:44px;border:0;border-radius:8px;background:${colors.primary};color:#fff;font:inherit">OK</button></div>';
overlay.onclick = event => { if (event.target === overlay) overlay.remove(); };
overlay.querySelector('button').onclick = () => {
  overlay.remove();
  document.getElementById('closeBtn')?.click();
};
document.body.append(overlay);
})();`;
