/** A grid cell of the defect report tables. */
export { StyleBox as BorderedCell } from './StyleBox';
