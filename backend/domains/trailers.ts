import { byId, nextId, ok, paged, refuseFields } from '../core/answers';
import { dayAt, readDay, write } from '../core/clock';
import type { Call, Routes } from '../core/routes';
import type { World } from '../world';
import type { Account } from './accounts';
import { companyRecord, demoCompanyId } from './companies';
import { daysUntil, paperDates } from './papers';
import { wheelPlan } from './wheelPlans';

export type Trailer = {
  id: number;
  number: string;
  make: string;
  model: string;
  colour: string;
  year: string;
  chassis: string;
  ownership: string;
  status: 'active' | 'disabled';
  companyId: number;
  planId: number;
  dueIn: { inspection: number; mot: number; service: number; brakes: number };
  /** Why it can't be saved as active. */
  lock?: string;
};

const rows: [number: string, make: string, model: string, planId: number][] = [
  ['FB03', 'Montracon', 'Curtainsider 13.6 m', 11],
  ['FB05', 'Schmitz Cargobull', 'S.CS Curtainsider', 11],
  ['FB07', 'SDC', 'Flatbed', 11],
  ['FB09', 'Krone', 'Profi Liner', 11],
  ['FB12', 'Schmitz Cargobull', 'S.CS Curtainsider', 11],
  ['FB14', 'Gray & Adams', 'Refrigerated', 11],
  ['FB16', 'Lawrence David', 'Box Van', 11],
  ['FB18', 'Dennison', 'Skeletal', 11],
  ['FB21', 'Montracon', 'Double Deck', 12],
  ['FB22', 'SDC', 'Curtainsider Urban', 12],
  ['FB25', 'Wilcox', 'Tipping', 11],
  ['FB26', 'Fruehauf', 'Tipping', 11],
  ['FB30', 'Don-Bur', 'Teardrop', 11],
  ['DB01', 'Andover', 'Drawbar Plant', 13],
  ['DB02', 'King', 'Drawbar Low Loader', 13],
  ['FB31', 'Don-Bur', 'Teardrop', 11],
  ['FB32', 'Krone', 'Profi Liner', 11],
  ['FB33', 'Schmitz Cargobull', 'S.KO Box', 11],
];

export const seedTrailers = (): Trailer[] =>
  rows.map(([number, make, model, planId], i) => ({
    id: i + 1,
    number,
    make,
    model,
    colour: i % 3 ? 'White' : 'Blue',
    year: String(2015 + (i % 9)),
    chassis: `SMR${100000 + i * 7919}`,
    ownership: i % 4 ? 'Owned' : 'Rented',
    status: i === 11 ? 'disabled' : 'active',
    companyId: demoCompanyId,
    planId,
    dueIn: {
      inspection: 4 + i * 2,
      mot: i === 3 ? 11 : 30 + i * 17,
      service: 20 + i * 9,
      brakes: 10 + i * 4,
    },
    lock: number === 'FB33' ? 'This trailer has an open defect report' : undefined,
  }));

export const visibleTrailers = (world: World, account: Account, clientId?: unknown) => {
  const company = account.company_id ?? (clientId ? Number(clientId) : undefined);
  return world.trailers.filter(({ companyId }) => !company || companyId === company);
};

export function trailerRecord(world: World, trailer: Trailer) {
  const on = (days: number) => write(dayAt(world.clock, days), 'day');
  const { inspection, mot, service, brakes } = trailer.dueIn;
  return {
    id: trailer.id,
    registration_number: trailer.number,
    make: trailer.make,
    model: trailer.model,
    color: trailer.colour,
    year_of_registration: trailer.year,
    chassis_number: trailer.chassis,
    ownership_type: trailer.ownership,
    status: trailer.status,
    editable: trailer.lock ?? true,
    client_id: trailer.companyId,
    client: companyRecord(byId(world.companies, trailer.companyId, 'Company')),
    wheel_plan_id: trailer.planId,
    pmi: on(inspection - 42),
    next_pmi: on(inspection),
    pmi_interval: 6,
    mot: on(mot - 365),
    last_mot: on(mot - 365),
    next_mot: on(mot),
    services: on(service - 180),
    next_service: on(service),
    break_test: on(brakes - 84),
    next_break_test: on(brakes),
    break_test_interval: 12,
    ...paperDates(world, 'trailer', trailer.id),
  };
}

type TrailerForm = Partial<
  Record<
    | 'registration_number'
    | 'make'
    | 'model'
    | 'ownership_type'
    | 'wheel_plan'
    | 'status'
    | 'client_id'
    | 'year_of_registration'
    | 'next_mot',
    string
  >
>;

function applyForm(world: World, trailer: Trailer, form: TrailerForm) {
  const nextMot = readDay(form.next_mot);
  if (nextMot) trailer.dueIn = { ...trailer.dueIn, mot: daysUntil(world, nextMot) };
  Object.assign(trailer, {
    number: form.registration_number?.trim().toUpperCase() || trailer.number,
    make: form.make || trailer.make,
    model: form.model || trailer.model,
    // The field may also contain the day of the first registration.
    year: form.year_of_registration?.slice(0, 4) || trailer.year,
    ownership: form.ownership_type || trailer.ownership,
    planId: Number(form.wheel_plan) || trailer.planId,
    status: form.status ? (form.status === 'active' ? 'active' : 'disabled') : trailer.status,
  });
}

export const trailerRoutes: Routes = {
  'GET /trailers': ({ world, account, query }) => {
    const all = visibleTrailers(world, account, query.client_id);
    const active = all.filter(({ status }) => status === 'active').length;
    return ok({
      trailers: paged(
        all.filter(({ status }) => !query.status || status === query.status),
        query.page,
        trailer => trailerRecord(world, trailer),
      ),
      active_trailers_count: active,
      inactive_trailers_count: all.length - active,
      total_trailers_count: all.length,
    });
  },

  'GET /trailer/:id': ({ world, account, params }) =>
    ok({ trailers: trailerRecord(world, byId(visibleTrailers(world, account), params.id, 'Trailer')) }),

  'POST /trailers': ({ world, account, body }: Call<TrailerForm>) => {
    const number = body.registration_number?.trim().toUpperCase();
    refuseFields({
      registration_number: !number
        ? 'The registration number field is required.'
        : world.trailers.some(trailer => trailer.number === number) &&
          'The registration number has already been taken.',
      wheel_plan: !wheelPlan(body.wheel_plan) && 'The wheel plan field is required.',
    });
    const trailer: Trailer = {
      ...world.trailers[0],
      id: nextId(world.trailers),
      chassis: '',
      companyId: account.company_id ?? (Number(body.client_id) || demoCompanyId),
      dueIn: { inspection: 42, mot: 365, service: 180, brakes: 84 },
    };
    applyForm(world, trailer, body);
    world.trailers.push(trailer);
    return ok({ msg: 'Trailer added successfully', trailers: trailerRecord(world, trailer) });
  },

  'PUT /trailers/:id': ({ world, account, params, body }: Call<TrailerForm>) => {
    const trailer = byId(visibleTrailers(world, account), params.id, 'Trailer');
    applyForm(world, trailer, body);
    return ok({ msg: 'Trailer updated successfully', trailers: trailerRecord(world, trailer) });
  },

  'POST /trailer-dropdown': ({ world, account }) =>
    ok(visibleTrailers(world, account).map(({ id, number }) => ({ id, registration_number: number }))),

  /** An unknown trailer has no wheel plan, so the user chooses one. */
  'POST /check-wheel-plan': ({ world, body }: Call<{ trailer_number: string }>) => {
    const number = String(body.trailer_number ?? '').toUpperCase();
    const trailer = world.trailers.find(held => held.number === number);
    return ok({ wheel_plan: trailer ? [wheelPlan(trailer.planId)] : [] });
  },
};
