export {
  answerOf,
  apiInstancePellund,
  apiInstanceSocial,
  refusalText,
  type ApiEnvelope,
  type DataOf,
  type Page,
} from './apiInstance';
export { call, callForResponse } from './call';
export { dateRange, filled, pathTo, type Query } from './query';
