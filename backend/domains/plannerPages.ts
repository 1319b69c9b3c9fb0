import { eachDayOfInterval, parseISO } from 'date-fns';
import type { FastifyInstance } from 'fastify';

import { byId } from '../core/answers';
import { readDay, write } from '../core/clock';
import { here } from '../core/files';
import { drawSheet, type Sheet } from '../drawing/documents';
import { escaped } from '../drawing/render';
import { data, row, tablePage } from '../drawing/tablePage';
import type { World } from '../world';
import { fullName } from './accounts';
import { daysUntil, papersOf, paperTypes, writeDay, type Owner } from './papers';
import type { Vehicle } from './vehicles';

type Planner = {
  /** The attribute in which the page's buttons name the owner. */
  idField: string;
  /** The page's codes of document types. */
  codes: Record<string, string>;
  owners: (world: World, company: string) => { id: number; name: string }[];
};

const planners: Record<Owner, Planner> = {
  vehicle: {
    idField: 'vehicle_id',
    codes: {
      inspection: 'next_inspection',
      mot: 'mot',
      service: 'next_service',
      brakes: 'break',
      tax: 'next_tax',
      insurance: 'next_insurance',
    },
    owners: (world, company) =>
      world.vehicles
        .filter(({ companyId, status }) => String(companyId) === company && status === 'active')
        .map(({ id, registration }) => ({ id, name: registration })),
  },
  trailer: {
    idField: 'vehicle_id',
    codes: { inspection: 'inspection', mot: 'mot', service: 'service', brakes: 'break' },
    owners: (world, company) =>
      world.trailers
        .filter(({ companyId, status }) => String(companyId) === company && status === 'active')
        .map(({ id, number }) => ({ id, name: number })),
  },
  driver: {
    idField: 'driver_id',
    codes: {
      licence: 'driving_license_expiry',
      cpc: 'cpc_cycle_end',
      driverCard: 'tacho_expiry',
      licenceCheck: 'license_check_next_due',
    },
    owners: (world, company) =>
      world.accounts.flatMap(account =>
        account.driver && String(account.company_id) === company
          ? { id: account.driver.id, name: fullName(account) }
          : [],
      ),
  },
};

/**
 * Adds most rows after the page has loaded, as those of a large fleet are. The buttons of a document are added when it is
 * opened.
 */
const plannerScript = `
const later = document.querySelector('template');
setTimeout(() => document.querySelector('tbody').append(later.content), 300);
document.addEventListener('click', ({ target }) => {
  if (target.id === 'export') return XLSX.writeFile(document.querySelector('table'), document.title + '.xlsx');
  if (!target.dataset.code) return;
  const { code, files, owner, field, name } = target.dataset;
  const opened = document.createElement('div');
  opened.className = 'window';
  opened.innerHTML = '<div><b></b><button class="view_doc">View</button><button class="upload_doc">Upload</button><button id="closeBtn">Close</button></div>';
  opened.querySelector('b').textContent = name;
  const [view, upload, close] = opened.querySelectorAll('button');
  view.dataset.id = upload.dataset.id = code;
  view.dataset.name = files;
  upload.dataset.name = name;
  upload.setAttribute('data-' + field, owner);
  close.onclick = () => opened.remove();
  document.body.append(opened);
});
window.XLSX = {
  write: table => btoa(unescape(encodeURIComponent(table.outerHTML))),
  writeFile: () => alert('Saved'),
};`;

function plannerPage(world: World, kind: Owner, company: string): string {
  const { idField, codes, owners } = planners[kind];
  const rows = owners(world, company).map(({ id, name }) => {
    const papers = papersOf(world, kind, id);
    const cells = Object.entries(codes).map(([type, code]) => {
      const paper = papers.find(held => held.type === type);
      const isOverdue = paper?.due && daysUntil(world, paper.due) < 0;
      const fields = { code, files: JSON.stringify(paper?.files ?? []), owner: id, field: idField, name };
      const due = paper?.due ? writeDay(paper.due, 'shown') : '–';
      return `<button ${isOverdue ? 'class="overdue"' : ''} ${data(fields)}>${due}</button>`;
    });
    return row([escaped(name), ...cells]);
  });
  const owner = kind[0].toUpperCase() + kind.slice(1);
  const title = `${owner} planner`;
  const heads = [owner, ...Object.keys(codes).map(type => paperTypes[kind][type].row)];
  return tablePage(
    title,
    `<header><h1>${title}</h1><span class="legend-item overdue">Overdue</span><button id="export">Export</button></header>
    <table><thead>${row(heads, 'th')}</thead><tbody>${rows.slice(0, 8).join('')}</tbody></table>
    <template>${rows.slice(8).join('')}</template>`,
    plannerScript,
  );
}

const reportScript = `
document.getElementById('filterSubmit').onclick = () => {
  const driver = document.querySelector('select').value;
  document.querySelectorAll('tbody tr').forEach(row => { row.hidden = !row.textContent.includes(driver); });
};`;

/** The drivers of a company whose cards are read out. */
const cardHolders = ({ accounts }: World, company: string) =>
  accounts.filter(({ driver, company_id }) => driver?.tachoCard && String(company_id) === company);

/** The page of tacho reports: when each driver's card was last read out, with the report to download. */
function tachoReports(world: World, company: string): string {
  const drivers = cardHolders(world, company);
  const today = write(world.clock.now(), 'day');
  const options = drivers.map(driver => `<option>${escaped(fullName(driver))}</option>`).join('');
  return tablePage(
    'Tacho reports',
    `<header><h1>Tacho reports</h1><input id="from_date" name="start_date" type="date" value="${today}" aria-label="From">
    <select aria-label="Driver"><option value="">All drivers</option>${options}</select>
    <button id="filterSubmit">Filter</button>
    <button id="downloadBtn" ${data({ url: `${here}/documents/tacho/${company}.pdf`, name: 'Tacho report' })}>Download</button></header>
    <table><thead>${row(['Driver', 'Card', 'Read out'], 'th')}</thead><tbody>${drivers
      .map(driver =>
        row([escaped(fullName(driver)), driver.driver!.tachoCard, write(world.clock.now(), 'shown')]),
      )
      .join('')}</tbody></table>`,
    reportScript,
  );
}

const tripsOf = (vehicle: Vehicle | undefined, from: string, to: string) =>
  (vehicle?.road ? eachDayOfInterval({ start: parseISO(from), end: parseISO(to) }) : []).map((day, i) => [
    write(day, 'shown'),
    '06:05',
    `${(7 + (i % 3)) * 37} km`,
  ]);

type TripParams = { vehicle: string; from: string; to: string; fromTime: string; toTime: string };

/** The page of a vehicle's trips. The rest of the page comes a little later than the table. */
function tripHistory(world: World, { vehicle: id, from, to, fromTime, toTime }: TripParams): string {
  const vehicle = world.vehicles.find(held => String(held.id) === id);
  const trips = tripsOf(vehicle, from, to).map(cells => row(cells));
  const document = {
    id: 'trips',
    name: `${here}/documents/trips/${encodeURIComponent([id, from, to].join('_'))}.pdf`,
  };
  return tablePage(
    'Trip history',
    `<header><h1>${escaped(vehicle?.registration ?? 'Unknown vehicle')}</h1><span>${escaped(`${from} ${fromTime} – ${to} ${toTime}`)}</span></header>
    <table><thead>${row(['Day', 'Set off', 'Distance'], 'th')}</thead><tbody>${trips.join('') || row(['No trips', '', ''])}</tbody></table>
    <template><header><button class="view_doc" ${data(document)}>Report</button></header></template>`,
    `const later = document.querySelector('template');
    setTimeout(() => document.body.append(later.content), 300);`,
  );
}

/** Pages of the main web host that exchange messages with the app. */
export function plannerPages(app: FastifyInstance, world: World) {
  for (const kind of Object.keys(planners) as Owner[])
    app.get<{ Params: { company: string } }>(
      `/${kind}-planner-mobile/halwa/:company/:user`,
      async ({ params }, reply) => reply.type('text/html').send(plannerPage(world, kind, params.company)),
    );

  app.get<{ Params: { company: string } }>(
    '/tacho_ddd_reports_web_view/:company',
    async ({ params }, reply) => reply.type('text/html').send(tachoReports(world, params.company)),
  );

  app.get<{ Params: TripParams }>(
    '/pellundTripHistoryWebview/:vehicle/:from/:to/:fromTime/:toTime',
    async ({ params }, reply) =>
      readDay(params.from) && readDay(params.to)
        ? reply.type('text/html').send(tripHistory(world, params))
        : reply.callNotFound(),
  );

  const documents: Record<string, (...name: string[]) => Sheet> = {
    tacho: company => ({
      company: byId(world.companies, company, 'Company'),
      title: 'Tacho report',
      facts: cardHolders(world, company).map(driver => [fullName(driver), driver.driver!.tachoCard]),
    }),
    trips(id, from, to) {
      const vehicle = byId(world.vehicles, id, 'Vehicle');
      const trips = tripsOf(vehicle, from, to);
      return {
        company: byId(world.companies, vehicle.companyId, 'Company'),
        title: `Trips of ${vehicle.registration}`,
        facts: trips.length
          ? trips.map(([day, start, distance]) => [day, `${start}, ${distance}`])
          : [['Trips', 'None']],
      };
    },
  };
  for (const [folder, sheetOf] of Object.entries(documents))
    app.get<{ Params: { file: string } }>(`/documents/${folder}/:file`, async ({ params }, reply) =>
      reply.type('application/pdf').send(drawSheet(sheetOf(...params.file.replace(/\.pdf$/, '').split('_')))),
    );
}
