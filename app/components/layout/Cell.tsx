/** The general box of the check-report tables. */
export { StyleBox as Cell } from './StyleBox';
