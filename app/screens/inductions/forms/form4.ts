import { KeyboardType } from '@/theme';

import { birthday, heading, phone, text, type ChoiceQuestion, type InductionFormField } from './fields';
import { questions, declaration, furtherAssessment } from './wording';

const optionsOf = (...labels: string[]): ChoiceQuestion['options'] =>
  labels.map(label => ({ label, value: label }));

const previousJob = (place: number): InductionFormField[] => [
  text(`hsq_prev_occu_${place}`, `Previous occupation ${place}`),
  text(`hsq_prev_name_addr_${place}`, `Name and address of employer ${place}`),
  text(`hsq_prev_emp_time_${place}`, `Length of time employed by employer ${place}`),
];

/** Health screening questionnaire. */
export const form4: InductionFormField[] = [
  heading('Health screening questionnaire'),
  text('hsq_location', 'Location', { autoFocus: true }),
  text('hsq_p_applied_for', 'Position applied for', { validation: 'text' }),
  text('hsq_surname', 'Surname', { validation: 'text' }),
  birthday('hsq_dob'),
  text('hsq_forename', 'Forename', { validation: 'text' }),
  {
    type: 'checkbox-group-one',
    name: 'hsq_gender',
    label: 'Gender',
    options: [
      { label: 'Male', value: 'male' },
      { label: 'Female', value: 'female' },
      { label: 'Other', value: 'other' },
    ],
  },
  text('hsq_address', 'Address'),
  phone('hsq_phone_number', 'Contact phone number'),
  text('hsq_occupation', 'Occupation'),
  text('hsq_name_p_doc', 'Name of your doctor'),
  text('hsq_address_p_doc', 'Address of your doctor'),

  heading('Section A'),
  { type: 'checkbox', name: 'h_is_suffered', label: questions.suffered },
  { type: 'comments', text: furtherAssessment },
  {
    type: 'checkbox-group',
    name: 'hsq_suffered_values',
    label: 'Which of these conditions do you suffer from?',
    onlyAfter: 'h_is_suffered',
    options: optionsOf(
      'Giddiness',
      'Fainting Attacks',
      'Epilepsy',
      'Mental Illness',
      'Anxiety or Depression',
      'Recurring Headaches',
      'Serious Injury',
      'Serious Operations',
      'Serious Hay fever',
      'Asthma',
      'Recurring Chest Diseases / Infections',
      'COVID-19',
      'Recurring Stomach Complaints',
      'Recurring Bowels Complaints',
      'Recurring Bladder Complaints',
      'Stroke',
      'Heart Trouble',
      'High Blood Pressure',
      'Varicose Veins',
      'Diabetes',
      'Skin Trouble',
      'Ear Trouble / Deafness',
      'Eye Trouble',
      'Not Corrected by Glasses / Contact Lenses',
      'Colour Vision',
      'Back Trouble / Complaints',
      'Muscle / Joint Complaints',
      'Fibromyalgia',
      'Hernia / Rupture',
    ),
  },

  heading('Section B'),
  {
    type: 'checkbox',
    name: 'hsq_have_disabilities',
    label: questions.disabled,
    description: furtherAssessment,
  },
  {
    type: 'checkbox-group',
    name: 'hsq_disabilities_values',
    label: 'Which of these activities are affected?',
    onlyAfter: 'hsq_have_disabilities',
    options: optionsOf(
      'Standing',
      'Walking',
      'Climbing Stairs',
      'Lifting',
      'Use of your Hands',
      'Driving of a Vehicle',
      'Working at Heights',
      'Climbing Ladders',
      'Working on Staging',
    ),
  },

  heading('Section C'),
  text('hsq_absent_in_year', questions.absent, {
    placeholder: 'Enter the number of days',
    keyboardType: KeyboardType.numberPad,
  }),
  { type: 'checkbox', name: 'hsq_taking_drugs', label: questions.medication },
  text('hsq_drugs_details', 'Details of the medication'),

  heading('Section D'),
  ...[1, 2, 3].flatMap(previousJob),

  heading('Section E'),
  { type: 'comments', text: declaration },
];
