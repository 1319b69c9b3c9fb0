import { utcDay, utcTime, writeDate } from '@/utils/dates';

import {
  choice,
  description,
  moment,
  note,
  own,
  phone,
  text,
  withDetails,
  type Field,
  type Section,
} from '../AccidentForm/fields';
import { DamageSides } from './DamageSides';
import { Declaration } from './Declaration';
import { PassengerGroups, ThirdPartyGroups, ThirdPartyPassengerGroups } from './FieldGroups';
import { IncidentDiagram } from './IncidentDiagram';
import { VehicleField } from './VehicleField';

export const dayOf = (date: Date) => writeDate(date, 'd-MM-yyyy');
export const eventDates = (date: Date) => ({
  date_of_report: dayOf(date),
  date_time_of_event: writeDate(date, 'd-MM-yyyy HH:mm:ss'),
});

const isRequired = true;
const isLongAgo = true;
/** For answers in whole sentences: high enough to read them through. */
const lines = { multiline: true, height: 14 };

/** Questions about both vehicles. */
const sharedQuestions: [key: string, question: string, keyboardType?: 'number-pad'][] = [
  ['blame_of_accident', 'Who was to blame for the accident?'],
  ['point_of_impact', 'Where was the point of impact?'],
  ['sign_of_damage', 'Please describe any signs of damage - no matter how slight?'],
  ['sign_of_pre_accident_damage', 'Did the vehicle display any signs of pre-accident damage?'],
  ['pre_accident_condition', 'Describe the vehicle pre accident condition (Excellent, good, fair, damaged)'],
  ['photo_evidence', 'Did you obtain any photographic evidence of vehicle at the scene?'],
  ['gear_at_point', 'What gear where you in at point of impact?'],
  [
    'estimated_speed',
    'Estimated Speed of impact (walking pace, less then 5,10,15,30,40,60 mph)',
    'number-pad',
  ],
  ['breaking_point', 'Were you braking or accelerating at the point of impact?'],
  ['following_the_accident', 'Following the accident did the vehicle drive away from the scene?'],
];

const bothVehicles = sharedQuestions.flatMap(([key, question, keyboardType]): Field[] => [
  text(`${key}_insured`, `${question} (Insured Vehicle)`, { keyboardType }),
  text(`${key}_third_party`, `${question} (Third Party Vehicle)`, { keyboardType }),
]);

export const roadSections: readonly Section[] = [
  {
    title: 'Driver Details',
    fields: [
      text('name', 'Name', { isDisabled: true }),
      text('address', 'Address', { isRequired }),
      phone('phone_number', 'Telephone Number'),
      phone('mobile_number', 'Mobile Number'),
      text('email', 'Email', { isRequired, keyboardType: 'email-address', autoCapitalize: 'none' }),
      text('occupation', 'Occupation'),
      text('license_type', 'Licence Type', { isRequired }),
      moment(
        'date_passed_driving_test',
        'Date Time Passed Driving Test',
        date => ({ date_passed_driving_test: dayOf(date) }),
        isLongAgo,
      ),
      moment('date_time_of_event', 'Date Time of Event', eventDates),
      text('country_of_licnese_issue', 'Country of Licence Issue'),
      text('uk_resident_time', 'How long have you been resident in the UK?', { isRequired }),
      choice('main_driver', 'Is the driver the main user of vehicle?'),
      withDetails(
        'driver_convictions',
        'Have you or the driver had any convictions (including fixed penalty offences pending) in the last 5 years?',
      ),
      withDetails('involved_in_accident', 'Have you been involved in an accident during last 5 years?'),
      choice('policy_holder', 'Was the vehicle being driven with the policy holders consent?'),
      withDetails(
        'driver_medical_condition',
        'Has the driver any medical condition which would need to be disclosed to the DVLA?',
      ),
    ],
  },
  {
    title: 'Vehicle Details',
    placeOf: 'vehicle_id',
    fields: [
      own('vehicle', VehicleField),
      withDetails(
        'vehicle_modify',
        "Has the vehicle been modified from the manufacturer's standard specification?",
        isRequired,
      ),
      withDetails('vehicle_insured', "Is the vehicle registered in the Insured's name?", isRequired),
    ],
  },
  {
    title: 'Accident Details',
    fields: [
      // The only date of the form that is sent in UTC.
      moment('date_of_accident', 'Date and Time of Accident', date => ({
        date_of_accident: dayOf(utcDay(date)),
        time_of_accident: utcTime(date),
      })),
      text('location_of_accident', 'Location of Accident (Address)'),
      text('weather_condition', 'Weather Condition'),
      text('road_condition', 'Road Condition'),
      note('The following questions, should be answerd for the insured vehicle and third party vehicle'),
      ...bothVehicles,
      choice(
        'recovery_vehicle_required',
        'Was a recovery vehicle required to move either vehicle from the scene?',
      ),
      text(
        'warning_given_prior',
        'What warnings, if any were given prior to collision(e.g horn sounded, lights flashed)?',
      ),
      choice('emergency_service_attend', 'Did the emergency services attend?'),
      withDetails('police_attend', 'Did the police attend the accident scene?', isRequired),
      withDetails(
        'prosecution',
        'Has anyone been prosecuted or is there a prosecution pending as a result of the accident?',
        isRequired,
      ),
      withDetails('independent_witness', 'Were there any independent witnesses?', isRequired),
      withDetails('cctv', 'Was there any CCTV in the area of the accident?', isRequired),
    ],
  },
  {
    title: 'Passenger Details',
    fields: [
      note('Provide details of all passengers in the vehicle at the time of the accident'),
      own('passengers', PassengerGroups),
    ],
  },
  {
    title: 'Vehicle Damage',
    fields: [
      text('vehicle_damage_description', 'Vehicle Damage Description?', lines),
      own('sides', DamageSides),
      choice('vehicle_driveable', 'Is the vehicle currently drivable?'),
      text('vehicle_currently_located', 'If no, where is the vehicle currently located?'),
    ],
  },
  {
    title: 'Third Party Details',
    fields: [
      own('thirdParties', ThirdPartyGroups),
      text('exchanged_at_scene', 'What details, if any, were exchanged at the scene of the accident?'),
      text('number_of_passenger', 'Please confirm the number of passengers in the third party vehicle?'),
      choice('person_injured', 'Was any person injured?'),
    ],
  },
  {
    title: 'Third Party Passenger Details',
    fields: [own('thirdPartyPassengers', ThirdPartyPassengerGroups)],
  },
  {
    title: 'Driver Statement',
    fields: [
      text(
        'driver_statement_description',
        'Please give a brief statement of the accident (e.g. rear end shunt, scraping / glancing impact), including a description of the road surface i.e. was there an incline, decline or was it a flat surface.',
        lines,
      ),
    ],
  },
  {
    title: 'Incident Diagram',
    fields: [
      own('diagram', IncidentDiagram),
      text('responsible_for_accident', 'Who do you consider to be responsible for the accident?'),
      choice(
        'attend_court',
        'To be successful in defending claims of this nature it may be required for you to attend court. If necessary, would you be prepared to attend court to give evidence in front of a judge?',
      ),
    ],
  },
  { title: 'DESCRIPTION', hasMedia: true, fields: [description('description')] },
  { title: 'Declaration', fields: [own('declaration', Declaration)] },
];

export const roadRules = [
  ['address', 'Please enter the address'],
  ['email', 'Please enter the email'],
  ['license_type', 'Please enter the license type'],
  ['uk_resident_time', 'Please enter the UK resident time'],
  ['vehicle_id', 'Please select the vehicle in vehicle details'],
  ['description', 'Describe how the event occurred'],
] as const;
