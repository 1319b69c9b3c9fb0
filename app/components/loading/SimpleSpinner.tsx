export { SpinnerLoader as SimpleSpinner } from './SpinnerLoader';
