export {
  apiInstancePellund,
  apiInstanceSocial,
  noSocialAnswer,
  signOutAccount,
  ticketUploadClient,
  type ApiEnvelope,
  type DataOf,
  type PageOf,
} from './apiInstance';
export { call, callForResponse, type Upload } from './call';
export { clockMs, isFound, isMadeSince, plainText, signOnce } from './lostAnswers';
export { dateRange, filled, pathTo, type Query } from './query';
export { answerOf, isAccepted, isAcceptedRecord, isRefusal, refusalText } from './refusals';
export { longestWait, whileItMoves, type OnProgress } from './whileItMoves';
