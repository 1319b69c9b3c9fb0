/** Where the submission of a report form stands. */
export enum ReportSubmitStates {
  Confirm = 'Confirming',
  Loading = 'loading',
  Submitted = 'submitted',
}
