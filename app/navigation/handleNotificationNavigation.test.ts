import { UserRole } from '@/constants/userRoles';
import { showAlert } from '@/platform/dialogs';
import { apiInstance } from '@/services/api/apiInstance';
import { account } from '@/services/testing/accounts';
import { fakeNetwork } from '@/services/testing/fakeNetwork';
import { switchAccount } from '@/store/accounts';
import { activeUserId } from '@/store/selectors';
import { pushOneUserInUserData } from '@/store/slices/authSlice';
import { setReportFormCompletedStatus } from '@/store/slices/vehicleCheckSlice';
import { store } from '@/store/store';

import { handleNotificationNavigation, type NotificationPayload } from './handleNotificationNavigation';
import { navigate } from './navigationRef';

jest.mock('./navigationRef', () => ({
  navigate: jest.fn(),
  openRoutes: () => [],
}));

const network = fakeNetwork(apiInstance);
const driver = account(42, { role: UserRole.Driver });
const manager = account(43, {
  role: UserRole.Signatory,
  infringements_letter: { id: 9, pushed_type: 'manual', document_url: 'letter.pdf' },
});
const hasOpenCheck = () => !store.getState().vehicleChecks.isReportFormCompleted;

beforeEach(() => {
  jest.clearAllMocks();
  network.sent = [];
  [driver, manager].forEach(known => store.dispatch(pushOneUserInUserData(known)));
  switchAccount(driver);
  store.dispatch(setReportFormCompletedStatus(false));
});

/** What a notification opened, and the ids that were marked as read for it. */
async function tap(payload: NotificationPayload) {
  handleNotificationNavigation(payload);
  const opened = jest.mocked(navigate).mock.lastCall;
  await new Promise(resolve => setImmediate(resolve));
  const read = network.sent.map(({ line }) => /^GET .update_notification_status.id=(.*)/.exec(line)?.[1]);
  return { opened, read };
}

const id = '12';
const toReview = { item: { id }, isViewDefects: true, isSignedInfo: true, isHideManagerSign: true };
const approved = { item: { id }, isViewDefects: false, isSignedInfo: true };
const document = { item: { document_id: id, id } };
const letterAnswer = { id, driverName: 'Notification Letter' };

type Opened = [route: string, params?: object] | undefined;

const screensOfDriver: Record<string, Opened> = {
  defect_report: ['VehicleDefectReportDetail', { id }],
  defect_report_submitted: ['VehicleDefectReportDetail', { id }],
  instant_defect_report: ['InstantDefectReportDetails', { id }],
  instant_defect_report_submitted: ['InstantDefectReportDetails', { id }],
  defect_report_approved: ['ReportDetail', approved],
  instant_defect_report_approved: ['InstantSignatoryReportDetailScreen', approved],
  ticket_detail: ['HelpCenterTicketDetail', { id }],
  ticket_created: ['HelpCenterTicketDetail', { id }],
  ticket_comment: ['HelpCenterTicketDetail', { id }],
  ticket_assigned: ['HelpCenterTicketDetail', { id }],
  ticket_status_update: ['HelpCenterTicketDetail', { id }],
  vehicle_tyre_wheel: ['VehicleTyreReportDetailScreen', { id }],
  vehicle_tyre_wheel_report_submitted: ['VehicleTyreReportDetailScreen', { id }],
  trailer_tyre_wheel_report_submitted: ['TrailerTyreReportDetailScreen', { id }],
  vehicle_torque_report_submitted: ['TorqueReportDetail', { torque_id: id }],
  trailer_torque_report_submitted: ['TorqueReportDetail', { torque_id: id }],
  document_assigned: ['TbtDetailScreen', document],
  document_assignment: ['TbtDetailScreen', document],
  signed_tbt: ['TbtDetailScreen', document],
  infringement_notification_letter_accepted: ['InfringementNotificationPdfViewer', letterAnswer],
  infringement_notification_letter_rejected: ['InfringementNotificationPdfViewer', letterAnswer],
  infringment_notification_letter_accepted: ['InfringmentsListingScreen'],
  notification_letter_received: ['NotificationLetterScreen', { id }],
  decision_letter_received: ['InfringmentDecisionPDFViewerScreen', { id, driverName: 'Decision Letter' }],
  approve_personal_accident_report: ['AccidentReportDetailPDFScreen', { id, screenType: 'Personal' }],
  personal_accident_report_created: ['AccidentReportDetailPDFScreen', { id, screenType: 'Personal' }],
  approve_road_accident_report: ['AccidentReportDetailPDFScreen', { id, screenType: 'Road' }],
  road_accident_report_created: ['AccidentReportDetailPDFScreen', { id, screenType: 'Road' }],
  infringement_letter_received: ['InfringmentsScreenInApp', { id, url: null }],
  Infringement_letter_received: ['InfringmentsListingPDFViewerScreen', { id }],
  infringements_signed: ['InfringmentsListingPDFViewerScreen', { id }],
  gorvel_vehicle_pmi: ['PMIPDFsViewer', { id, title: 'PMI Documents' }],
  vehicle_torque: undefined,
  of_tomorrow: undefined,
};

test.each(Object.entries(screensOfDriver))('"%s" is opened and read', async (type, opened) => {
  const payload = { type, type_id: id, userId: '42', notification_id: '7' };
  expect(await tap(payload)).toEqual({ opened, read: ['7'] });
  // The notification was for the active account: its check stays open.
  expect(hasOpenCheck()).toBe(true);
});

test.each([
  ['defect_report', 'ReportDetail'],
  ['defect_report_submitted', 'ReportDetail'],
  ['instant_defect_report', 'InstantSignatoryReportDetailScreen'],
  ['instant_defect_report_submitted', 'InstantSignatoryReportDetailScreen'],
])('a manager reviews "%s"', async (type, route) => {
  const { opened } = await tap({ type, type_id: id, user_role: 'signatory' });
  expect(opened).toEqual([route, toReview]);
});

const chat = (driverName: string) => ({ id, driverName, isChatWorks: true });

const chats: Record<string, Opened> = {
  ticket_comments: ['HelpCenterTicketDetail', { id }],
  ticket_live_chat: ['HelpCenterLiveChatScreen'],
  live_chat: ['HelpCenterLiveChatScreen'],
  infringments_chat: ['InfringementChatScreen', chat('Infringement Chat')],
  road_accident_chat: ['RoadReportChatScreen', chat('Road Accident')],
  personal_accident_chat: ['AccidentReportChatScreen', chat('Personal Accident')],
};

test.each(Object.entries(chats))('"%s" is opened; the chat marks its own messages', async (type, opened) => {
  expect(await tap({ type, type_id: id, notification_id: 7 })).toEqual({ opened, read: [] });
});

test('a signed induction names its pack and its signer', async () => {
  const paramsFor = async (type_id: string | number) =>
    (await tap({ type: 'induction_pack_signed', type_id })).opened;
  const viewer = 'InductionFormViewerScreen';
  expect(await paramsFor('123-45')).toEqual([viewer, { id: '123', userIdParam: '45', is_hide_signed: true }]);
  for (const whole of ['123', 123])
    expect(await paramsFor(whole)).toEqual([viewer, { is_hide_signed: true }]);
});

test('another account of this device takes over first, with its own role and letter', async () => {
  const letter = { type: 'infringement_letter_received', type_id: id, userId: 43 };
  expect((await tap(letter)).opened).toEqual(['InfringmentsScreenInApp', { id, url: 'letter.pdf' }]);
  expect(activeUserId(store.getState())).toBe(43);
  expect(hasOpenCheck()).toBe(false);
  expect((await tap({ type: 'defect_report', type_id: id, userId: 43 })).opened).toEqual([
    'ReportDetail',
    toReview,
  ]);
});

test.each<[string, NotificationPayload, number]>([
  ['is for an account of another device', { type: 'defect_report', userId: 99, notification_id: 7 }, 1],
  ['has no type', { type: '', userId: 43, notification_id: 7 }, 0],
])('nothing is opened, switched or read for one that %s', async (_, payload, alerts) => {
  expect(await tap(payload)).toEqual({ opened: undefined, read: [] });
  expect(activeUserId(store.getState())).toBe(42);
  expect(showAlert).toHaveBeenCalledTimes(alerts);
  if (alerts) expect(showAlert).toHaveBeenCalledWith('Sorry', 'You are not logged in as notification owner');
});
