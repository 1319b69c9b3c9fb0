export {
  apiInstancePellund,
  apiInstanceSocial,
  noSocialAnswer,
  ticketUploadClient,
  type ApiEnvelope,
  type DataOf,
  type Page,
} from './apiInstance';
export { call, callForResponse } from './call';
export { dateRange, filled, pathTo, type Query } from './query';
export { answerOf, isAccepted, isAcceptedRecord, isRecord, isRefusedBody, refusalText } from './refusals';
export { longestWait, whileItMoves } from './whileItMoves';
