import type { CheckForm, CheckQuestion } from '@/records/checks';

import { byId, ok } from '../core/answers';
import type { Routes } from '../core/routes';
import type { World } from '../world';
import { demoCompanyId } from './companies';
import { visibleVehicles, type Vehicle } from './vehicles';

/** What a question has besides its text. */
type Extra = Partial<
  Pick<CheckQuestion, 'image' | 'image_type' | 'instructions' | 'file' | 'linked_form_type' | 'linked_form'>
> & {
  /** Only asked about these vehicles. */
  only?: (vehicle: Vehicle) => boolean;
  /** Starts as not applicable. */
  mayNotApply?: boolean;
  /** Takes readings, even if the answer is "Okay". */
  readings?: boolean;
};

type Question = [text: string, detail: string, extra?: Extra];

const isRigid = ({ kind, planId }: Vehicle) => kind === 'lorry' && planId === 1;
const isTipper = ({ planId }: Vehicle) => planId === 4;

const tyreHelp = {
  instructions:
    'At least 1 mm of tread across three quarters of the width, all the way round. Look for cuts, bulges and cords, and for wheel-nut pointers that no longer line up.',
  file: 'tread-depth.png',
};

const inTheCab: Question[] = [
  ['Mirrors and glass', 'Clean, undamaged, correctly adjusted'],
  ['Windscreen wipers and washers', 'Working, blades not torn, washer bottle full'],
  ['Front view', 'Nothing hangs or stands in the driver’s view'],
  ['Dashboard warning lights and gauges', 'All go out, also ABS and EBS'],
  ['Steering', 'No excessive play, no unusual noise'],
  ['Horn', 'Works and can be reached'],
  [
    'Brakes and air build-up',
    'Air builds up, no leaks, service and parking brake hold',
    {
      instructions:
        'Build the air up to the cut-out point, switch off and listen for leaks with the foot brake pressed.',
    },
  ],
  ['Seat belts and cab interior', 'Belts not frayed, nothing loose in the cab'],
];

const aroundIt: Question[] = [
  ['Lights and indicators', 'All working, clean, right colour'],
  ['Fuel and oil leaks', 'Caps fitted, nothing drips under the vehicle'],
  ['Battery', 'Secure, no leaks'],
  ['Diesel exhaust fluid (AdBlue)', 'Filled up'],
  ['Excessive engine exhaust smoke', 'No more smoke than usual'],
  ['Security of body and wings', 'Panels, steps and wings tight, doors close'],
  ['Spray suppression', 'Flaps fitted and whole'],
  ['Tyres and wheel fixing', 'Tread, pressure, cuts, nuts and pointers', { ...tyreHelp, readings: true }],
  ['Number plate', 'Clean, whole, lit'],
  ['Reflectors, markers and warning plates', 'Fitted, clean, whole'],
];

const forms: {
  name: string;
  detail: string;
  fits: Vehicle['kind'][];
  starts: boolean;
  trailer: boolean;
  questions: Question[];
}[] = [
  {
    name: 'Vehicle Start Checks',
    detail: 'Daily walk-around before the first journey',
    fits: ['lorry'],
    starts: true,
    trailer: true,
    questions: [
      ...inTheCab,
      [
        'Height marker',
        'In the cab, and right for this load',
        {
          instructions: 'Set the marker to the highest point of vehicle, trailer and load.',
          file: 'height-marker.png',
        },
      ],
      ...aroundIt,
      ['Tail lift', 'Works both ways, safety switch, in date', { only: isRigid }],
      ['Tipping gear', 'Prop, hoses and tailgate locks', { only: isTipper }],
      ['Security of load', 'Restrained, evenly spread, within the weights'],
      [
        'Coupling and trailer',
        'Fifth wheel locked, dog clip on, lines connected',
        { mayNotApply: true, linked_form_type: 1, linked_form: 3 },
      ],
    ],
  },
  {
    name: 'Vehicle Start Checks (Van)',
    detail: 'Daily walk-around before the first journey',
    fits: ['van'],
    starts: true,
    trailer: false,
    questions: [
      ...inTheCab.filter(([text]) => text !== 'Brakes and air build-up'),
      ['Brakes', 'Pedal firm, parking brake holds'],
      ...aroundIt.filter(([text]) => text !== 'Spray suppression'),
      ['Security of load', 'Restrained, bulkhead whole, within 3.5 tonnes'],
    ],
  },
  {
    name: 'Trailer Pick-Up Checks',
    detail: 'Each time a trailer is picked up',
    fits: ['lorry'],
    starts: false,
    trailer: true,
    questions: [
      ['Coupling security', 'Kingpin locked, clip on, tug test done'],
      ['Brake lines and trailer parking brake', 'Connected, no leaks, parking brake holds'],
      ['Electrical connections', 'Plugged in, cables not damaged'],
      ['Trailer lights and reflectors', 'All working, clean, whole'],
      [
        'Trailer tyres and wheel fixing',
        'Tread, pressure, cuts, nuts and pointers',
        { ...tyreHelp, readings: true },
      ],
      ['Curtains, doors and body', 'Closed, straps tight, no tears'],
      ['Landing legs', 'Fully raised, handle stowed'],
      ['Trailer number plate', 'The towing vehicle’s number, clean and lit'],
    ],
  },
  {
    name: 'Vehicle End Checks',
    detail: 'When the vehicle is handed back',
    fits: ['lorry', 'van'],
    starts: false,
    trailer: false,
    questions: [
      [
        'Photo of the front',
        'Stand back until the whole front is in the picture',
        { image: 1, image_type: 'front' },
      ],
      ['Photo of the back', 'Doors closed, number plate readable', { image: 1, image_type: 'back' }],
      ['Cab left clean', 'Rubbish out, tachograph card taken'],
      ['New damage', 'Okay: none since this morning'],
      ['Keys handed in', 'Or in the key safe', { mayNotApply: true }],
    ],
  },
];

function questionOf(
  id: number,
  [question_text, secondary_question_text, extra = {}]: Question,
  vehicles: Vehicle[],
): CheckQuestion {
  const { only, mayNotApply, readings, ...rest } = extra;
  return {
    id,
    question_text,
    secondary_question_text,
    complete_question_text: `${question_text}<br/>${secondary_question_text}`,
    image: 0,
    image_type: '',
    show_tyre_measurements: readings ? 1 : 0,
    show_na_btn: mayNotApply ? 'Y' : 'N',
    show_description_on_yes: Boolean(readings),
    has_instructions: extra.instructions ? 1 : 0,
    instructions: '',
    file: '',
    linked_form_type: null,
    linked_form: null,
    additional: only ? 1 : 0,
    vehicles: only ? vehicles.filter(only).map(vehicle => vehicle.id) : [],
    answer_type: '1',
    ...rest,
  };
}

export type FullForm = CheckForm & { questions: CheckQuestion[]; fits: Vehicle['kind'][] };

export const seedForms = (vehicles: Vehicle[]): FullForm[] =>
  forms.map(({ name, detail, fits, starts, trailer, questions }, i) => {
    const idOf = (position: number) => (i + 1) * 100 + position + 1;
    return {
      id: i + 1,
      client_id: demoCompanyId,
      name,
      secondary_name: detail,
      complete_name: `${name} - ${detail}`,
      status: 'active',
      only_for_signatory: 0,
      deleted_at: null,
      odometer_reading_required: starts ? 1 : 0,
      fuel_levels_required: starts ? 1 : 0,
      bk_fuel_levels_required: starts ? 1 : 0,
      is_trailer: trailer ? 'Y' : 'N',
      questions: questions.map((question, position) => questionOf(idOf(position), question, vehicles)),
      na_questions: questions.flatMap(([, , extra], position) => (extra?.mayNotApply ? idOf(position) : [])),
      fits,
    };
  });

const formRecord = ({ fits, ...form }: FullForm): CheckForm => form;

const formsFor = ({ forms: all }: World, { kind }: Vehicle) =>
  all.filter(({ fits }) => fits.includes(kind)).map(formRecord);

export const formRoutes: Routes = {
  'GET /forms': ({ world, account, query }) =>
    ok({ forms: formsFor(world, byId(visibleVehicles(world, account), query.vehicle_id, 'Vehicle')) }),

  /** All questions without repetitions: lorries and vans share most of them. */
  'GET /all-forms-questions': ({ world }) => {
    const questions = world.forms.flatMap(form => form.questions).filter(({ image }) => !image);
    const isFirst = ({ question_text }: CheckQuestion, i: number) =>
      questions.findIndex(question => question.question_text === question_text) === i;
    return { status: 200, questions: questions.filter(isFirst) };
  },

  'GET /form_dropdown': ({ world }) => ok({ forms: world.forms.map(({ id, name }) => ({ id, name })) }),
};
