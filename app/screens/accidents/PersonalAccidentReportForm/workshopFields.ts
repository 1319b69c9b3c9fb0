import { writeDate } from '@/utils/dates';

import { choice, description, moment, own, text, type Section } from '../AccidentForm/fields';
import { RiskAssessment } from './RiskAssessment';

/** The date of the report is always that of the accident. */
export const eventDates = (date: Date) => ({
  date_of_report: writeDate(date, 'd/MM/yyyy'),
  date_time_of_event: writeDate(date, 'd/MM/yyyy HH:mm:ss'),
});

const isRequired = true;

const timesLost = [
  { label: 'None', value: 'none' },
  { label: '<3 Days', value: '3' },
  { label: '>3 Days', value: '4' },
  { label: '<7 Days', value: '7' },
  { label: '7days + Riddor Reportable', value: '8' },
];

export const workshopSections: readonly Section[] = [
  {
    title: 'IDENTIFYING INFORMATION',
    fields: [
      text('base_site', 'Base Site', { isRequired }),
      text('investigator', 'Investigator'),
      moment('date_time_of_event', 'Accident Date and Time', eventDates),
      text('a_i_site', 'Accident/Incident Site', { isRequired }),
    ],
  },
  {
    title: 'INJURY OR ILLNESS DETAILS',
    fields: [
      text('employee_name', 'Employee Name', { isRequired }),
      text('job_title', 'Job Title', { isRequired }),
      text('job_experience', 'Experience in the Job'),
      text('nature_of_injury', 'Nature of Injury & Part of Body', { isRequired }),
      text('object_c_harm', 'Equipment/Substance Causing Harm:', { isRequired }),
      choice('date_time_lost', 'Days/Time Lost:', timesLost),
    ],
  },
  {
    title: 'INCIDENT OR PROPERTY DAMAGE DETAILS',
    fields: [
      text('nature_of_incident', 'Nature of Incident', { isRequired }),
      text('object_c_incident', 'OBJECT/SUBSTANCE CAUSING INCIDENT', { isRequired }),
      text('i_estimated_cost', 'Estimated Cost', { isRequired }),
    ],
  },
  {
    title: 'RISK',
    fields: [
      own('risk', RiskAssessment),
      text('assessment_ref', 'Risk Assessment Ref'),
      choice('assessment_amended', 'ASSESSMENT AMENDED'),
    ],
  },
  {
    title: 'DESCRIPTION',
    placeOf: 'how_event_occur',
    hasMedia: true,
    fields: [description('how_event_occur')],
  },
];

export const workshopRules = [
  ['base_site', 'Please enter Base Site'],
  ['date_time_of_event', 'Please enter Accident date and time'],
  ['date_of_report', 'Please enter Date of Report'],
  ['a_i_site', 'Please enter Accident/Incident Site'],
  ['employee_name', 'Please enter Employee Name'],
  ['job_title', 'Please enter Job Title'],
  ['object_c_harm', 'Please enter Equipment/Substance Causing Harm:'],
  ['date_time_lost', 'Please enter Lost Time'],
  ['nature_of_incident', 'Please enter Nature of Incident'],
  ['nature_of_injury', 'Please enter Nature of Injury'],
  ['object_c_incident', 'Please enter OBJECT/SUBSTANCE CAUSING INCIDENT'],
  ['i_estimated_cost', 'Please enter Estimated Cost'],
  ['severity_injury', 'Please enter severity of the injury'],
  ['likelihood_recurring', 'Please select the option of the likelihood of the incident'],
  ['people_effected', 'Please enter people were affected'],
  ['assessment_amended', 'Please choose assessment amended'],
  ['how_event_occur', 'Please enter how event occured'],
] as const;
