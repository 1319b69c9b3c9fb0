import { dataOf, hookButtons, pageScript } from './hookButtons';

/** Fields large enough that iPhones don't zoom in. Only a finger can focus them, since the keyboard hides the page. */
const calmFields = `
addToHead('meta', {
  name: 'viewport', content: 'width=device-width, initial-scale=1, maximum-scale=1, user-scalable=no',
});
addToHead('style', { textContent: 'input, select, textarea { font-size: 16px !important; }' });
const fields = 'input, select, textarea';
if (document.activeElement?.matches(fields)) document.activeElement.blur();
const focus = HTMLElement.prototype.focus;
HTMLElement.prototype.focus = function (...options) {
  if (!this.matches(fields)) focus.apply(this, options);
};
whenElementsCome(() => {
  document.querySelectorAll('input.datepicker, #from_date, input[name="start_date"]').forEach(field => {
    field.readOnly = true;
  });
});`;

/** Scrolls back to the top whenever a filter changes the report. */
const showFiltered = `
const filters = '#filterSubmit, button[class*="filter"], button[id*="filter"], button[title*="Filter"], .filter-btn, #filter-btn, [data-filter]';
whenElementsCome(() => {
  document.querySelectorAll(filters + ', button').forEach(button => {
    if (button.leadsToTop || !(button.matches(filters) || /filter/i.test(button.textContent))) return;
    button.leadsToTop = true;
    button.addEventListener('click', () => window.scrollTo({ top: 0, left: 0, behavior: 'smooth' }));
  });
});`;

export const tachoReportPageScript = pageScript(
  calmFields,
  showFiltered,
  hookButtons([{ type: 'download_doc', selector: '#downloadBtn', fields: dataOf('id', 'name', 'url') }]),
);
