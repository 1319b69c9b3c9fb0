import { KeyboardType } from '@/theme';

import { birthday, heading, phone, text, type InductionFormField } from './fields';

const number = { validation: 'number', keyboardType: KeyboardType.numberPad } as const;

/** Employee details. */
export const form3: InductionFormField[] = [
  {
    type: 'comments',
    heading: 'Employee details',
    text: 'Please complete your details and return them to the HR department before your start date.',
  },
  text('e_name', 'Name', {
    placeholder: 'Enter your name',
    validation: 'text',
    required: true,
    autoFocus: true,
  }),
  text('f_location', 'Franchise location'),
  text('fob_pda_no', 'FOB/PDA number', {
    placeholder: 'Enter FOB/PDA number',
    validation: 'alphanumericWithSpaces',
  }),
  text('position', 'Position'),
  heading('Personal details'),
  text('e_address', 'Address'),
  text('e_post_code', 'Post code', { validation: 'alphanumericWithSpaces', maxLength: 10 }),
  phone('e_home_no', 'Home telephone number'),
  phone('e_mobile_no', 'Mobile number'),
  text('e_email', 'Email address', {
    validation: 'email',
    keyboardType: KeyboardType.emailAddress,
    autoCapitalize: 'none',
  }),
  birthday('e_dob'),
  text('e_nin', 'National Insurance number', {
    placeholder: 'Enter National Insurance number',
    validation: 'alphanumericWithSpaces',
    maxLength: 13,
    autoCapitalize: 'characters',
  }),
  heading('Emergency contact details'),
  text('em_f_name', 'Name of the primary contact', { validation: 'text' }),
  text('em_f_relation', 'Relationship of the primary contact'),
  phone('em_f_number', 'Number of the primary contact'),
  text('em_s_name', 'Name of the secondary contact', { validation: 'text' }),
  text('em_s_relation', 'Relationship of the secondary contact'),
  phone('em_s_number', 'Number of the secondary contact'),
  heading('Bank details'),
  text('bank_name', 'Bank name'),
  text('bank_sort_code', 'Sort code', { ...number, maxLength: 6 }),
  text('bank_acc_no', 'Account number', number),
  { type: 'date', name: 'bank_start_date', label: 'Start date of employment' },
  text('bank_starting_pay', 'Starting pay', { keyboardType: KeyboardType.numberPad }),
  { type: 'date', name: 'p45_rec_date', label: 'P45 received on', isPast: true },
  { type: 'date', name: 'p46_req_date_applied', label: 'If a P46 is required: applied for on', isPast: true },
  {
    type: 'comments',
    text: 'Office use only: HR files the completed form and passes copies on to the Health and Safety Team and the Accounts Department.',
    isSmall: true,
  },
];
