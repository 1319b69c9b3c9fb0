import { addMinutes, isWeekend, min } from 'date-fns';

import { dayAt } from '../core/clock';
import { here } from '../core/files';
import { createRandom, type Random } from '../core/random';
import type { World } from '../world';
import { hasDefects, isDefect, type Report, type ReportLine } from './reports';
import type { Vehicle } from './vehicles';

/** Defects of the demo: the question, the driver's note, what the photo shows, and how the workshop has mended it. */
const faults: [question: RegExp, note: string, photo: string, remedy: string][] = [
  [
    /^Tyres/,
    'Cut in the sidewall, nearside second axle. Cords showing.',
    'tyre',
    'Tyre replaced, wheel torqued to 600 Nm.',
  ],
  [
    /^Lights/,
    'Rear nearside indicator lens broken, bulb works.',
    'lights',
    'Lamp cluster replaced and tested.',
  ],
  [/^Mirrors/, 'Offside mirror glass cracked after a branch.', 'mirror', 'New glass fitted and adjusted.'],
  [
    /^(Security of body|Spray)/,
    'Nearside mudguard split, hanging loose at the back.',
    'wing',
    'Mudguard and brackets renewed.',
  ],
  [/^Number plate/, 'Rear number plate broken, last letters missing.', 'plate', 'New plate fitted.'],
  [
    /^Security of load/,
    'Curtain torn about 40 cm behind the second pillar.',
    'curtain',
    'Curtain patched, strap replaced.',
  ],
];

const instantQuestions = [
  'Tyres and wheel fixing',
  'Lights and indicators',
  'Mirrors and glass',
  'Number plate',
  'Security of load',
];

const trailers = ['FB12', 'FB07', 'FB21', 'FB03'];
const days = 34;
const kmADay = 240;

/** How many of the latest reports with defects still wait for the manager. */
const stillOpen = { check: 5, instant: 3 };

/** The demo's reports of some weeks: a check each working morning by everybody who drives, mostly without a defect. */
export function seedReports(world: Pick<World, 'clock' | 'vehicles' | 'forms' | 'accounts' | 'reports'>) {
  const random = createRandom(2024);
  const manager = world.accounts.find(({ username }) => username === 'manager')!.id;
  const crews = world.vehicles.filter(({ driverId }) => driverId);
  const drafts: Omit<Report, 'id'>[] = [];

  for (let day = -days; day <= 0; day++) {
    const morning = dayAt(world.clock, day, '05:35');
    if (isWeekend(morning)) continue;
    for (const vehicle of crews) {
      const created = addMinutes(morning, random.int(0, 95));
      if (created > world.clock.now() || random.chance(0.2)) continue;
      const hasFault = random.chance(0.16);
      drafts.push(check(world, vehicle, created, hasFault ? random.pick(faults) : undefined, random));
      if (random.chance(0.13))
        drafts.push(instant(vehicle, addMinutes(created, random.int(120, 400)), random));
    }
  }

  const now = world.clock.now();
  let lineId = 1;
  for (const draft of drafts.filter(({ created }) => created < now)) {
    const daysAgo = (now.getTime() - draft.created.getTime()) / 86400000;
    world.reports.unshift({
      ...draft,
      id: world.reports.length + 1,
      odometer: Math.max(0, draft.odometer - Math.round(daysAgo * kmADay)),
      lines: draft.lines.map(line => ({ ...line, id: lineId++ })),
    });
  }
  for (const family of ['check', 'instant'] as const)
    world.reports
      .filter(report => report.family === family && hasDefects(report))
      .slice(stillOpen[family])
      .forEach(report => approve(report, manager, now, random));
}

const openLine = {
  id: 0,
  action: 'yes',
  note: '',
  picture: null,
  isClosed: false,
  comment: '',
  closingPicture: null,
} as const;

const photo = (what: string, state: 'bad' | 'good', random: Random) =>
  `${here}/uploads/yard/${what}-${state}-${random.int(1, 9)}.png`;

const faultIn = ([, note, what]: (typeof faults)[number], random: Random) => ({
  action: 'no' as const,
  note,
  picture: photo(what, 'bad', random),
});

const journey = (vehicle: Vehicle, created: Date, random: Random) => ({
  vehicleId: vehicle.id,
  driverId: vehicle.driverId!,
  trailer: vehicle.kind === 'lorry' && vehicle.planId !== 1 ? random.pick(trailers) : '',
  trailerPicture: null,
  odometer: vehicle.odometer,
  fuel: String(random.int(25, 98)),
  adBlue: String(random.int(30, 95)),
  created,
  updated: created,
});

function check(
  world: Pick<World, 'forms'>,
  vehicle: Vehicle,
  created: Date,
  fault: (typeof faults)[number] | undefined,
  random: Random,
): Omit<Report, 'id'> {
  const form = world.forms.find(({ fits }) => fits.includes(vehicle.kind))!;
  return {
    ...journey(vehicle, created, random),
    family: 'check',
    formName: form.name,
    timer: `00:${String(random.int(6, 14)).padStart(2, '0')}:${String(random.int(0, 59)).padStart(2, '0')}`,
    lines: form.questions
      .filter(({ additional, vehicles }) => !additional || vehicles?.includes(vehicle.id))
      .map(({ question_text = '', secondary_question_text = '', show_na_btn }): ReportLine => ({
        ...openLine,
        question: question_text,
        detail: secondary_question_text,
        ...(show_na_btn === 'Y' && { action: 'n/a' as const }),
        ...(fault?.[0].test(question_text) && faultIn(fault, random)),
      })),
  };
}

function instant(vehicle: Vehicle, created: Date, random: Random): Omit<Report, 'id'> {
  const question = random.pick(instantQuestions);
  const fault = faults.find(([fits]) => fits.test(question))!;
  return {
    ...journey(vehicle, created, random),
    family: 'instant',
    formName: 'Instant Defect Report',
    timer: '',
    lines: [{ ...openLine, question, detail: '', ...faultIn(fault, random) }],
  };
}

function approve(report: Report, manager: number, now: Date, random: Random) {
  for (const line of report.lines.filter(isDefect)) {
    const [, , what, remedy] = faults.find(([, note]) => note === line.note)!;
    Object.assign(line, {
      isClosed: true,
      comment: remedy,
      closedBy: manager,
      closingPicture: photo(what, 'good', random),
    });
  }
  report.approvedBy = manager;
  report.updated = min([now, addMinutes(report.created, random.int(200, 2600))]);
}
