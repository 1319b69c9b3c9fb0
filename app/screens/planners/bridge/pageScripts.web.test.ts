import { documentNotFoundScript, driverPlannerScript, vehiclePlannerScript } from './plannerScripts';
import { tachoReportPageScript } from './tachoReportPageScript';

const run = (script: string) => (0, eval)(script);
const settled = () => new Promise(resolve => setTimeout(resolve));
const find = (selector: string) => document.querySelector<HTMLElement>(selector)!;

let messages: Record<string, unknown>[];
beforeEach(() => {
  messages = [];
  document.body.innerHTML = '';
  Object.assign(window, {
    ReactNativeWebView: { postMessage: (text: string) => messages.push(JSON.parse(text)) },
  });
});

test('a button tells the app once what it carries, also when the page adds it later', async () => {
  const pressedPage = jest.fn();
  document.body.onclick = pressedPage;
  run(vehiclePlannerScript);
  document.body.innerHTML = `<div><a class="upload_doc" data-id="next_service" data-vehicle_id="9"></a></div>
    <a id="both" class="view_doc upload_doc" data-id="mot" data-name='["a.pdf"]' data-vehicle_id="9"></a>`;
  await settled();
  document.body.append('more', document.createElement('i'));
  await settled();
  find('.upload_doc').click();
  find('#both').click();
  expect(messages).toEqual([
    { type: 'upload_doc', id: 'next_service', vehicle_id: '9', index: 0 },
    { type: 'view_doc', id: 'mot', name: '["a.pdf"]', index: 0 },
  ]);
  expect(pressedPage).not.toHaveBeenCalled();
});

test('a driver’s documents come with what was signed', () => {
  document.body.innerHTML = `<a class="view_doc" data-name="[]" data-readunderstood="Read" data-signature="s.png"
    data-signedat="5 March" data-heading="CPC" data-drivername="Tom"></a><a class="upload_doc" data-driver_id="5" data-name="Tom"></a>`;
  run(driverPlannerScript);
  find('.view_doc').click();
  find('.upload_doc').click();
  expect(messages).toMatchObject([
    {
      read_understood: 'Read',
      signature: 's.png',
      signature_at: '5 March',
      heading: 'CPC',
      driver_name: 'Tom',
    },
    { driver_id: '5', driver_name: 'Tom' },
  ]);
});

test('a missing document is said within the page, whose own window closes with it', () => {
  const close = jest.fn();
  document.body.innerHTML = '<button id="closeBtn"></button>';
  find('#closeBtn').onclick = close;
  run(documentNotFoundScript);
  expect(find('[role=alertdialog]').textContent).toContain('Document not found.');
  find('[role=alertdialog] button').click();
  expect(find('[role=alertdialog]')).toBeNull();
  expect(close).toHaveBeenCalledTimes(1);
});

test('whatever filters a report acts once and leads to its top; its fields wait for a finger', async () => {
  const scrollTo = jest.spyOn(window, 'scrollTo').mockImplementation();
  const filter = jest.fn();
  document.body.innerHTML = `<button id="filterSubmit" class="filter"></button><button id="own">Clear FILTERS</button>
    <button id="other">Print</button><button id="downloadBtn" data-url="https://files.test/a.pdf"></button>`;
  find('#filterSubmit').onclick = filter;
  run(tachoReportPageScript);
  for (const id of ['filterSubmit', 'own', 'other', 'downloadBtn']) find(`#${id}`).click();
  expect([filter, scrollTo].map(({ mock }) => mock.calls.length)).toEqual([1, 2]);
  expect(messages).toMatchObject([{ type: 'download_doc', url: 'https://files.test/a.pdf' }]);

  document.body.insertAdjacentHTML('beforeend', '<input class="datepicker"><a href="#x">Top</a>');
  await settled();
  const field = document.querySelector('input')!;
  field.focus();
  expect([field.readOnly, document.activeElement === field]).toEqual([true, false]);
  find('a').focus();
  expect(document.activeElement).toBe(find('a'));
});
