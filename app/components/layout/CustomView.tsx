/** The box around the check-report tables and on the asset screens. */
export { StyleBox as CustomView } from './StyleBox';
