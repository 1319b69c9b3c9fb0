import { byId, nextId, notFound, ok, paged, refuseFields } from '../core/answers';
import { indexed, isFile, type Body } from '../core/bodies';
import { readDay, write } from '../core/clock';
import { keepFile } from '../core/files';
import type { Call, Routes } from '../core/routes';
import type { World } from '../world';
import type { Account } from './accounts';
import { visibleDrivers } from './drivers';
import {
  dayAfter,
  daysUntil,
  driverPapers,
  firstPapers,
  laterPapers,
  paperTypes,
  papersOf,
  sheetAddress,
  typeNamed,
  workshop,
  type Defect,
  type Owner,
  type Paper,
} from './papers';
import { visibleTrailers } from './trailers';
import { visibleVehicles } from './vehicles';

const text = (body: Body, field: string) => String(body[field] ?? '');
const day = (body: Body, field: string) => readDay(text(body, field)) ?? '';

const filesOf = (body: Body) => [body.file, ...indexed(body, 'file')].filter(isFile);

/** The vehicle, trailer or driver whose documents are asked for, if the account may see it. */
function ownerOf(world: World, account: Account, owner: Owner, id: unknown): { id: number } {
  if (owner === 'vehicle') return byId(visibleVehicles(world, account), id, 'Vehicle');
  if (owner === 'trailer') return byId(visibleTrailers(world, account), id, 'Trailer');
  return byId(
    visibleDrivers(world, account).map(({ driver }) => driver),
    id,
    'Driver',
  );
}

const later = (world: World, owner: Owner, id: number, { event, page }: Call['query']) =>
  paged(laterPapers(world, owner, id, typeNamed(owner, event)), page, row => row, 10);

/** Adds a document as the newest of its type, and updates the due dates in the owner's record. */
function add(world: World, paper: Omit<Paper, 'id'>): Paper {
  const added = { id: nextId(world.papers), ...paper };
  world.papers.unshift(added);
  const { owner, ownerId, type, due } = added;
  const fleet = { vehicle: world.vehicles, trailer: world.trailers, driver: [] }[owner];
  const dueIn: Record<string, number> | undefined = fleet.find(({ id }) => id === ownerId)?.dueIn;
  if (dueIn && type in dueIn) dueIn[type] = daysUntil(world, due);
  return added;
}

/** Fields of the check form that aren't answers: the sheet doesn't keep them. */
const notAnswers = /^(file|immediate_|lu_|imstatus|lu_imstatus)/;

function sheetOf(body: Body): Paper['sheet'] {
  const defects = (
    type: string,
    details: string,
    im_no: string,
    status: string,
    action: string,
    by: string,
  ) =>
    Array.from({ length: 60 }, (_, i) => i)
      .filter(i => `${status}[${i}]` in body || `${details}[${i}]` in body)
      .map((i): Defect => ({
        type,
        details_of_fault: text(body, `${details}[${i}]`),
        im_no: text(body, `${im_no}[${i}]`),
        status: text(body, `${status}[${i}]`),
        action_taken: text(body, `${action}[${i}]`),
        rectified_by: text(body, `${by}[${i}]`),
      }));
  return {
    answers: Object.fromEntries(
      Object.entries(body).flatMap(([name, value]) =>
        typeof value === 'string' && !notAnswers.test(name) ? [[name, value]] : [],
      ),
    ),
    defects: [
      ...defects(
        'immediate',
        'immediate_dfnr',
        'immediate_im_no',
        'imstatus',
        'immediate_actrf',
        'immediate_rb',
      ),
      ...defects('not_immediate', 'lu_dfnr', 'lu_im_no', 'lu_imstatus', 'lu_actrf', 'lu_rb'),
    ],
  };
}

const upload =
  (owner: 'vehicle' | 'trailer') =>
  ({ world, account, body }: Call) => {
    const type = typeNamed(owner, body.services);
    const files = filesOf(body);
    const isRejected = body.pmi_status === 'rejected';
    const made = day(body, 'last_mot') || day(body, 'date_of_pmi');
    refuseFields({
      Vehicles: !body.Vehicles && 'Please choose whose document it is.',
      services: !type && 'Please choose the type of the document.',
      last_mot: !made && 'Please enter the actual date.',
      file: !files.length && !isRejected && 'Please attach the document.',
    });
    const due =
      day(body, 'expected_mot_value') || day(body, 'dvs_due_date') || day(body, 'expectedInspection');
    add(world, {
      owner,
      ownerId: ownerOf(world, account, owner, body.Vehicles).id,
      type: type!,
      made,
      due: due || dayAfter(made, paperTypes[owner][type!].holds),
      files: files.map(file => keepFile(world, file)!),
      sheet: type === 'inspection' ? sheetOf(body) : undefined,
    });
    return { status: 200, message: 'Document uploaded' };
  };

/** The sheets of the demo, which were filled in without a complaint. */
const cleanAnswers = Object.fromEntries(
  Array.from({ length: 19 }, (_, i) => [`q${i + 1}`, [9, 14].includes(i + 1) ? 'no' : 'yes']),
);

const findSheet = (world: World, owner: Owner, id: unknown) =>
  byId(
    world.papers.filter(paper => paper.owner === owner && paper.type === 'inspection'),
    id,
    'Sheet',
  );

const sheet =
  (owner: 'vehicle' | 'trailer') =>
  ({ world, account, params }: Call) => {
    const paper = findSheet(world, owner, params.id);
    ownerOf(world, account, owner, paper.ownerId);
    const { answers, defects } = paper.sheet ?? { answers: cleanAnswers, defects: [] };
    const stamp = `${paper.made}T09:00:00.000000Z`;
    const checked = (field: string) => day(answers, field) || null;
    const vehicle = world.vehicles.find(({ id }) => id === paper.ownerId);
    const trailer = world.trailers.find(({ id }) => id === paper.ownerId);
    return ok({
      pmi_provider: workshop,
      operator: 'Fairbeck Haulage',
      odometer_reading: String(vehicle?.odometer ?? 0),
      ...answers,
      id: paper.id,
      status: answers.pmi_status || 'approved',
      vehcile_id: paper.ownerId,
      date_of_pmi: paper.made,
      checked_by_date: checked('checked_by_date') ?? paper.made,
      checked_by_date_2: checked('checked_by_date2'),
      created_at: stamp,
      updated_at: stamp,
      ...(owner === 'vehicle'
        ? { vehicle: vehicle && { id: vehicle.id, vehicle_number: vehicle.registration } }
        : { trailer: trailer && { id: trailer.id, registration_number: trailer.number } }),
      rectifications: defects,
    });
  };

const updateSheet =
  (owner: 'vehicle' | 'trailer') =>
  ({ world, account, body }: Call) => {
    const paper = findSheet(world, owner, body.pmi_sheet_id);
    ownerOf(world, account, owner, paper.ownerId);
    paper.sheet = sheetOf(body);
    return { status: 200, message: 'Sheet updated' };
  };

/** Replaces a document. `ownerField` names the owner of a first one; without it, the id is the document's own. */
const replace =
  (owner: Owner, ownerField?: string) =>
  ({ world, account, body }: Call) => {
    const files = filesOf(body);
    refuseFields({
      file: !files.length && 'Please attach the document.',
      reason: !text(body, 'reason').trim() && 'Please give a reason.',
    });
    const type = typeNamed(owner, body.reasonService ?? body.driver_service);
    const id = body.vehicel_document_id ?? body.trailer_document_id ?? body.driver_document_id;
    const paper = ownerField
      ? papersOf(world, owner, body[ownerField]).findLast(held => held.type === type)
      : byId(world.papers, id, 'Document');
    if (!paper) throw notFound('Document');
    ownerOf(world, account, owner, paper.ownerId);
    paper.files = files.map(file => keepFile(world, file)!);
    return { status: owner === 'driver' ? '200' : 200, message: 'Document updated' };
  };

const categories = ['B', 'C1', 'C', 'CE'];

/** The categories of a driver's licence. They end with the licence until one is renewed by itself. */
function licencesOf(world: World, driverId: unknown) {
  const licence = papersOf(world, 'driver', driverId).find(({ type }) => type === 'licence');
  if (!licence) return [];
  return categories.map((name, i) => {
    const id = i + 1;
    const renewal = renewalsOf(world, driverId).find(({ categoryId }) => categoryId === id);
    const { made, due } = renewal ?? licence;
    return {
      id,
      driving_license_category_id: id,
      category: { name },
      issue_date: made,
      expiry_date: due,
    };
  });
}

/** The renewals of a driver's licence, newest first. */
const renewalsOf = (world: World, driverId: unknown) =>
  world.licenceRenewals.filter(renewal => String(renewal.driverId) === String(driverId));

function saveDriverDocument({ world, account, body }: Call) {
  const { id: driverId } = ownerOf(world, account, 'driver', body.driver_id);
  const made = write(world.clock.now(), 'day');
  const due = day(body, 'next_expiry');
  if (body.type === 'license') {
    refuseFields({ next_expiry: !due && 'Please enter the new expiry date.' });
    world.licenceRenewals.unshift({
      id: nextId(world.licenceRenewals),
      driverId,
      categoryId: Number(body.category_id),
      last: day(body, 'last_expiry'),
      made,
      due,
    });
    return { status: 200, message: 'Licence category renewed' };
  }
  const type = typeNamed('driver', body.service);
  const files = filesOf(body);
  const cycleDue = day(body, 'next_cpc_cycle_end');
  refuseFields({
    service: !type && 'Please choose the type of the document.',
    next_expiry: !due && !cycleDue && body.no_limit !== 'on' && 'Please enter the new expiry date.',
    file: !files.length && 'Please attach the document.',
  });
  const held = papersOf(world, 'driver', driverId).find(paper => paper.type === type);
  add(world, {
    owner: 'driver',
    ownerId: driverId,
    type: type!,
    made: day(body, 'last_expiry') || made,
    due: due || (body.no_limit === 'on' ? '' : (held?.due ?? '')),
    files: files.map(file => keepFile(world, file)!),
    ...(type === 'cpc' && {
      cycle: { made: day(body, 'last_cpc_cycle_end') || made, due: cycleDue || (held?.cycle?.due ?? '') },
    }),
  });
  return { status: 200, message: 'Document uploaded' };
}

export const paperRoutes: Routes = {
  'GET /v3/vehicle-document-center/:id': ({ world, account, params, query }) => {
    const { id } = ownerOf(world, account, 'vehicle', params.id);
    const { data, ...pagination } = later(world, 'vehicle', id, query);
    return { status: 200, initial_data: firstPapers(world, 'vehicle', id), data, pagination };
  },
  'GET /trailer-document-center/:id': ({ world, account, params, query }) => {
    const { id } = ownerOf(world, account, 'trailer', params.id);
    const { data, ...pagination } = later(world, 'trailer', id, query);
    return { status: 200, initial_data: firstPapers(world, 'trailer', id), data, pagination };
  },
  'GET /driver-document-center/:userId': ({ world, account, params, query }) => {
    const { id } = byId(visibleDrivers(world, account), params.userId, 'Driver').driver;
    const { data, ...pagination } = later(world, 'driver', id, query);
    return {
      status: 200,
      initial_data: { id, ...driverPapers(world, id) },
      data: { documents: data, ...pagination },
    };
  },

  'POST /upload_vehicle_document': upload('vehicle'),
  'POST /upload_trailer_document': upload('trailer'),
  'POST /save_driver_document': saveDriverDocument,

  'GET /editPMISheet/:id/not_initial': sheet('vehicle'),
  'GET /editTrailerPMISheet/:id/not_initial': sheet('trailer'),
  'POST /updatePMISheet': updateSheet('vehicle'),
  'POST /updateTrailerPMISheet': updateSheet('trailer'),

  'POST /update_vehicle_initial_document': replace('vehicle', 'vehicle_id'),
  'POST /update_follow_up_document': replace('vehicle'),
  'POST /update_trailer_initial_document': replace('trailer', 'trailer_id'),
  'POST /update_trailer_follow_up_document': replace('trailer'),
  'POST /update_driver_initial_document': replace('driver', 'driver_document_id'),
  'POST /update_follow_up_document_driver': replace('driver'),

  'GET /drivers-licences/:driverId': ({ world, account, params }) => {
    const { id } = ownerOf(world, account, 'driver', params.driverId);
    return ok(licencesOf(world, id));
  },
  'GET /documents-driver-licence-category/:driverId': ({ world, account, params }) => {
    const { id } = ownerOf(world, account, 'driver', params.driverId);
    return ok({ licences: licencesOf(world, id) });
  },
  'GET /driver-license-history/:driverId': ({ world, account, params }) => {
    const { id: driverId } = ownerOf(world, account, 'driver', params.driverId);
    return ok(
      renewalsOf(world, driverId).map(({ id, categoryId, last, due }) => ({
        id,
        license_category: { name: categories[categoryId - 1] },
        last_expiry: last,
        next_expiry: due,
      })),
    );
  },

  /** The inspection sheets from the workshops' own service. */
  'GET /show-gorvel-pmi/:id': ({ world, params }) =>
    ok(
      papersOf(world, 'vehicle', params.id)
        .filter(({ type }) => type === 'inspection')
        .slice(0, 3)
        .map(sheetAddress),
    ),
};
