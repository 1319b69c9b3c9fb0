import { declaration, furtherAssessment, questions } from '../forms/wording';
import { packKinds } from '../packKinds';
import { day, text, type Cell } from './cells';

/** A label with its cells. Without a label, the cells take the whole width. */
type Row = [label: string | undefined, ...cells: Cell[]];

type Section = { heading?: string; subheading?: string; rows?: Row[]; remark?: string };

export type FormTable = { title: string; remark?: string; sections: Section[] };

const address: Cell = values => `${text('e_address')(values)}\n\n${text('e_post_code')(values)}`;

const employeeDetails: FormTable = {
  title: 'Employee Details',
  remark: 'Please complete your details and return them to the HR Department ahead of your start date.',
  sections: [
    {
      rows: [
        ['Name:', text('e_name')],
        ['Franchise location:', text('f_location')],
        ['Position:', text('position')],
        ['Fob/PDA number:', text('fob_pda_no')],
      ],
    },
    {
      heading: 'Personal details',
      rows: [
        ['Address\n\nPost Code', address],
        ['Home Telephone Number', text('e_home_no')],
        ['Mobile Telephone Number', text('e_mobile_no')],
        ['Email address', text('e_email')],
        ['Date of birth', day('e_dob')],
        ['National Insurance Number', text('e_nin')],
      ],
    },
    {
      heading: 'Emergency Contact Details',
      subheading: 'Primary Contact',
      rows: [
        ['Name', text('em_f_name')],
        ['Relationship', text('em_f_relation')],
        ['Number', text('em_f_number')],
      ],
    },
    {
      subheading: 'Secondary Contact',
      rows: [
        ['Name', text('em_s_name')],
        ['Relationship', text('em_s_relation')],
        ['Contact Number', text('em_s_number')],
      ],
    },
    {
      heading: 'Bank Details',
      rows: [
        ['Bank Name', text('bank_name')],
        ['Sort Code', text('bank_sort_code')],
        ['Account Number', text('bank_acc_no')],
        ['Start date', day('bank_start_date')],
        ['Starting pay', text('bank_starting_pay')],
        ['P45 Received - Date?', day('p45_rec_date')],
        ['P46 Required - Date applied for?', day('p46_req_date_applied')],
      ],
      remark:
        'Office use only: HR keeps the completed form and passes copies on to the Health and Safety Team and the Accounts Department.',
    },
  ],
};

const ofEachJob = (field: string) => [1, 2, 3].map(place => text(`${field}_${place}`));

const healthQuestionnaire: FormTable = {
  title: 'Health Screening Questionnaire',
  sections: [
    {
      rows: [
        ['Location', text('hsq_location')],
        ['Position applied for', text('hsq_p_applied_for')],
        ['Surname', text('hsq_surname')],
        ['Forenames', text('hsq_forename')],
        ['Address', text('hsq_address')],
        ['Contact Phone Number', text('hsq_phone_number')],
        ['Name of Personal Doctor:', text('hsq_name_p_doc')],
        ['Address of Personal Doctor:', text('hsq_address_p_doc')],
        ['Date of Birth', day('hsq_dob')],
        ['Gender (optional)', text('hsq_gender')],
        ['Occupation', text('hsq_occupation')],
      ],
    },
    {
      heading: 'SECTION A',
      rows: [
        [`${questions.suffered} (Yes/No)\n\n${furtherAssessment}`, text('h_is_suffered')],
        [undefined, text('hsq_suffered_values')],
      ],
    },
    {
      heading: 'SECTION B',
      rows: [
        [`${questions.disabled} (Yes/No)\n\n${furtherAssessment}`, text('hsq_have_disabilities')],
        [undefined, text('hsq_disabilities_values')],
      ],
    },
    {
      heading: 'SECTION C',
      rows: [
        [questions.absent, text('hsq_absent_in_year')],
        [`${questions.medication} (Yes/No)`, text('hsq_taking_drugs')],
        ['Details', text('hsq_drugs_details')],
      ],
    },
    {
      heading: 'SECTION D',
      rows: [
        ['Previous Occupations', ...ofEachJob('hsq_prev_occu')],
        ['Name and Address of Employer', ...ofEachJob('hsq_prev_name_addr')],
        ['Length of Time Employed', ...ofEachJob('hsq_prev_emp_time')],
      ],
    },
    { heading: 'SECTION E', remark: declaration },
  ],
};

/** How each signed form is shown. */
export const tables: Record<string, FormTable | undefined> = {
  [packKinds.employeeDetails]: employeeDetails,
  [packKinds.healthQuestionnaire]: healthQuestionnaire,
};
