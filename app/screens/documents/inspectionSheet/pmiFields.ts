import { KeyboardType } from '@/theme';

/** A field of the check form. `name` is also the back end's. */
export type PmiFormField = {
  name: string;
  label: string;
  type: 'text' | 'date' | 'radio';
  required?: boolean;
  placeholder?: string;
  keyboardType?: (typeof KeyboardType)['numeric'];
  /** What the checker has to look for. */
  info?: string;
  /** Only asked about a rejected inspection. */
  hidden?: boolean;
};

export const answerOptions = [
  { label: 'Yes', value: 'yes' },
  { label: 'No', value: 'no' },
  { label: 'N/A', value: 'n/a' },
];

export const commentOf = (name: string) => `${name}_comments`;

const note = 'If not, note it in the comments and ask the maintenance provider for a complete sheet.';

/** The questions in the order of their numbers, each with what to look for. */
const inspectionQuestions: [question: string, info: string][] = [
  [
    'Does the PMI sheet have a unique serial number and/or a date?',
    `Look at the top of the sheet. Without either, nobody can prove later which inspection it belongs to. ${note}`,
  ],
  [
    'If so, does the date or serial number fit the sequence of the earlier sheets?',
    'Lay the last sheets of this vehicle or trailer beside it. A number out of order, or a gap longer than the planned interval, points to a missed or lost inspection: note it in the comments.',
  ],
  [
    'Are the details of the test centre or garage on the sheet (company name, address)?',
    `The stamp or letterhead of the workshop must be readable. ${note}`,
  ],
  [
    'Are the customer’s details on the sheet (company name, address, operating centre, operator licence number)?',
    `They must be those of the operator on whose licence the vehicle runs. ${note}`,
  ],
  [
    'Is the odometer reading recorded?',
    'Compare it with the last sheet: it must be higher, and fit the work that was done since. A trailer without a hub odometer is N/A.',
  ],
  [
    'Is the date of the tachograph calibration recorded?',
    'Calibration is due every two years. If it runs out before the next inspection, book it now. N/A for trailers and exempt vehicles.',
  ],
  [
    'Is the vehicle or trailer registration recorded, preferably with the fleet number?',
    `It must be the one that you are checking. ${note}`,
  ],
  [
    'Is every field and every question of the sheet completed or answered?',
    'Go through the sheet line by line. An empty box means that nobody knows whether the item was looked at. List the empty ones in the comments and send the sheet back.',
  ],
  [
    'Is any question marked as N/A or not tested?',
    'Some items don’t apply to every vehicle. Make sure that there is a good reason for each one, and note those that should have been tested.',
  ],
  [
    'Were the exhaust emissions tested?',
    'Look for the smoke reading or the printout. If they were only judged by eye, note it in the comments. N/A for trailers and electric vehicles.',
  ],
  [
    'Are the tread depths, pressures and ages of the tyres recorded?',
    'There must be a reading for each tyre, spare wheels included. Plan a change for those close to the limit, and for old tyres on a front axle.',
  ],
  [
    'Is every defect that was found listed in the rectification part?',
    'Compare the items that are marked as faulty with the list of repairs. Each of them must turn up there.',
  ],
  [
    'Is every defect rectified and closed (name, signature or initials of the repairer)?',
    'Each repair needs to say what was done and who did it. Enter those that are still open under "PMI DEFECTS" below.',
  ],
  [
    'Are there defects that the driver could have identified?',
    'Lights, tyres, mirrors, leaks and damage belong to the daily walk-around check. If yes, compare the driver’s last reports and talk to the driver about it.',
  ],
  [
    'Is there a reference to a brake test?',
    'The sheet should name the kind of test and its result, or the number of the printout. If a brake test came with the inspection, answer the brake test section below as well.',
  ],
  [
    'Is the load condition of the vehicle recorded, laden or unladen?',
    'Brakes can only be judged properly under load. If the vehicle was unladen, note why.',
  ],
  [
    'Was the speed limiter tested, and/or is its limit listed?',
    'Look for the set speed on the sheet, and for the plate in the cab. N/A for trailers and vehicles without a limiter.',
  ],
  [
    'Was a test drive carried out?',
    'A road test shows what a lift doesn’t: steering, noises, warning lamps. If there was none, note the reason.',
  ],
  [
    'Is the sheet closed (signed by technician and manager), and the vehicle declared roadworthy?',
    'Both signatures must be there, and dated after the last repair. Without the declaration the vehicle must not go back on the road.',
  ],
];

const brakeTestQuestions: [question: string, info: string][] = [
  [
    'Was the brake test carried out on the same date as the PMI?',
    'Compare the date on the printout with that of the inspection. A test a few days apart can be fine: note the reason.',
  ],
  [
    'Was every axle tested?',
    'The printout must have a line for each axle. If one is missing, ask the maintenance provider why.',
  ],
  [
    'Is the gross vehicle weight (GVW) listed?',
    'The results are worked out from the weight. It must be the one on the vehicle’s plate.',
  ],
  [
    'Was each axle tested laden?',
    'Look at the measured axle weights. They should come close to what the axles carry on the road.',
  ],
  [
    'Is any imbalance shown?',
    'Compare the left and the right wheel of each axle. If they differ much, note the axle and have it looked at.',
  ],
  [
    'Is any ovality recorded? If it is above the guidance limit, please follow it up.',
    'Ovality means that a drum or disc doesn’t run true, and the brake force goes up and down with each turn. If yes, note the wheel and ask the maintenance provider what will be done.',
  ],
  [
    'Were the secondary and parking and/or service brake circuits tested?',
    'There must be an efficiency for each of them. Note a circuit that was left out.',
  ],
  [
    'Is a pass recorded?',
    'Look for the overall result. After a fail there must be a second test, made after the repair.',
  ],
  [
    'Are the PMI and/or the brake test acceptable?',
    'Your own judgement of everything above. If not, say in the comments what is wrong.',
  ],
  [
    'If the PMI and/or brake test is rejected, was it followed up with the operator or the maintenance provider?',
    'Note whom you spoke to, and when. N/A where nothing was rejected.',
  ],
];

const asFields = (questions: [question: string, info: string][], first: number): PmiFormField[] =>
  questions.map(([question, info], i) => ({
    name: `q${first + i}`,
    label: `${first + i}- ${question}`,
    type: 'radio',
    required: true,
    info,
  }));

const referrals = (suffix = ''): PmiFormField[] =>
  [
    ['supplier', 'SUPPLIER'],
    ['customer', 'CUSTOMER'],
  ].map(([who, label]) => ({
    name: `rejected_${who}${suffix}`,
    label: `REJECTED – REFERRED TO ${label}:`,
    type: 'text',
    placeholder: `Enter ${who} rejection details`,
    hidden: true,
  }));

const registration: PmiFormField = {
  name: 'vehicle_registration',
  label: 'Vehicle Registration',
  type: 'text',
  required: true,
  placeholder: 'Enter vehicle registration',
};

const odometer: PmiFormField = {
  name: 'odometer_reading',
  label: 'Odometer Reading',
  type: 'text',
  required: true,
  placeholder: 'Enter odometer reading',
  keyboardType: KeyboardType.numeric,
};

const inspection: PmiFormField[] = [
  { name: 'date_of_pmi', label: 'Date of PMI', type: 'date', required: true, placeholder: 'Select date' },
  {
    name: 'pmi_provider',
    label: 'Service/PMI Provider',
    type: 'text',
    required: true,
    placeholder: 'Enter provider',
  },
  { name: 'operator', label: 'Operator', type: 'text', required: true, placeholder: 'Enter operator' },
  ...asFields(inspectionQuestions, 1),
  ...referrals(),
];

export const pmiSectionFields = [registration, odometer, ...inspection];

/** Without the odometer, which a trailer doesn't have. */
export const trailerPmiSectionFields = [
  { ...registration, label: 'Trailer Registration Number' },
  ...inspection,
];

export const brakeTestSectionFields = [...asFields(brakeTestQuestions, 20), ...referrals('2')];
