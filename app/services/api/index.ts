export {
  answerOf,
  apiInstancePellund,
  apiInstanceSocial,
  refusalText,
  type ApiEnvelope,
  type DataOf,
} from './apiInstance';
export { call, callForResponse } from './call';
export { dateRange } from './query';
