import { NotificationTypes as Types } from '@/constants/notificationTypes';
import { UserRole } from '@/constants/userRoles';
import { showAlert } from '@/platform/dialogs';
import { notificationService } from '@/services/notificationService';
import { switchAccount } from '@/store/accounts';
import type { AccountUser } from '@/records/account';
import { sameId, type Id } from '@/records/common';
import { activeUser } from '@/store/selectors';
import { store } from '@/store/store';

import { navigate } from './navigationRef';
import { screens } from './screens';

/** The data map of a push message, or the record that a row of the notification centre makes. */
export type NotificationPayload = {
  type?: string | null;
  /** The record that the notification is about. */
  type_id?: Id | null;
  /** The account that it belongs to. */
  userId?: Id | null;
  /** Its record in the notification centre, marked as read once it was opened. */
  notification_id?: Id | null;
  user_role?: string | null;
};

type Notification = { id: Id | undefined; isManager: boolean; user: AccountUser | undefined };
type Target = (notification: Notification) => [route: string, params?: Record<string, unknown>];

const byId =
  (route: string, params?: Record<string, unknown>): Target =>
  ({ id }) => [route, { id, ...params }];

const toReview = ({ id }: Notification) => ({
  item: { id },
  isViewDefects: true,
  isSignedInfo: true,
  isHideManagerSign: true,
});
const approved =
  (route: string): Target =>
  ({ id }) => [route, { item: { id }, isViewDefects: false, isSignedInfo: true }];

const defectReport: Target = notification =>
  notification.isManager
    ? [screens.signatoryReport.reportDetail, toReview(notification)]
    : [screens.main.vehicleDefectReportDetail, { id: notification.id }];
const instantReport: Target = notification =>
  notification.isManager
    ? [screens.instantSignatoryReportDetails, toReview(notification)]
    : [screens.instantDefectDetails, { id: notification.id }];

const ticket = byId(screens.helpCenterTicketDetails);
const liveChat: Target = () => [screens.helpCenterLiveChat];
const torqueReport: Target = ({ id }) => [screens.main.torquereportDetail, { torque_id: id }];
const trainingDocument: Target = ({ id }) => [screens.tbtDetailScreen, { item: { document_id: id, id } }];
const infringementLetter = byId(screens.infringmentsDetailPDFViewer);
const notificationLetterAnswer = byId(screens.infringmentNotificationPdfViewer, {
  driverName: 'Notification Letter',
});
const personalAccident = byId(screens.accidentReportDetailPdf, { screenType: 'Personal' });
const roadAccident = byId(screens.accidentReportDetailPdf, { screenType: 'Road' });

const letterToSign: Target = ({ id, user }) => {
  const letter = user?.infringements_letter;
  return [
    screens.infringementAlertInApp,
    { id, url: letter?.pushed_type === 'manual' ? letter.document_url : null },
  ];
};

/** The id names the pack and, behind a "-", the user who signed it. */
const signedInduction: Target = ({ id }) => {
  const [pack, signer] = typeof id === 'string' && id.includes('-') ? id.split('-') : [];
  return [screens.inductinFormViewer, { id: pack, userIdParam: signer, is_hide_signed: true }];
};

/** The screen of each type. A type that is missing here opens nothing. */
const targets: Record<string, Target | undefined> = {
  [Types.DEFECT_REPORT_DETAILS]: defectReport,
  [Types.DEFECT_REPORT_SUBMITTED]: defectReport,
  [Types.INSTANT_DDR]: instantReport,
  [Types.INSTANT_DEFECT_REPORT_SUBMITTED]: instantReport,
  [Types.SUPPORT_TICKET_DETAIL]: ticket,
  [Types.TECH_SUPPORT_TICKET_CREATED]: ticket,
  [Types.TECH_SUPPORT_TICKET_COMMENT]: ticket,
  [Types.TECH_SUPPORT_TICKET_ASSIGNED]: ticket,
  [Types.TECH_SUPPORT_TICKET_STATUS_CHANGED]: ticket,
  [Types.TICKET_COMMENTS]: ticket,
  [Types.TICKET_LIVE_CHAT]: liveChat,
  [Types.TICKET_LIVE_CHAT2]: liveChat,
  [Types.VEHICLE_TYRE_WHEEL_REPORT]: byId(screens.tyreReports.vehicleTyreReportDetail),
  [Types.VEHICLE_TYRE_WHEEL_RE_SUBMITED]: byId(screens.tyreReports.vehicleTyreReportDetail),
  [Types.TRAILER_TYRE_WHEEL_RE_SUBMITED]: byId(screens.tyreReports.trailerTyreReportDetail),
  [Types.VEHICLE_TORQUE_REPORT_SUBM]: torqueReport,
  [Types.TRAILER_TORQUE_REPORT_SUBM]: torqueReport,
  [Types.TBT_DOCUMENT]: trainingDocument,
  [Types.TBT_DOCUMENT2]: trainingDocument,
  [Types.SIGNED_TBT]: trainingDocument,
  [Types.INFRINGEMENT_SIGNED_ACCEPTED]: notificationLetterAnswer,
  [Types.INFRINGEMENT_LETTER_REJECT]: notificationLetterAnswer,
  [Types.INFRINGEMENT_NOTIFICATION_LETTER_PUSHED]: byId(screens.notificationLetter),
  [Types.DECISION_LETTER_PUSHED_ON_INFRINGEMENT]: byId(screens.infringmentDecisionPDFViewer, {
    driverName: 'Decision Letter',
  }),
  [Types.APPROVED_PERSONAL_ACCIDENT_REPORT]: personalAccident,
  [Types.PERSONAL_ACCIDENT_REPORT_CREATED]: personalAccident,
  [Types.APPROVED_ROAD_ACCIDENT_REPORT]: roadAccident,
  [Types.ROAD_ACCIDENT_REPORT_CREATED]: roadAccident,
  [Types.INFRINGEMENT_LETTER_RECEIVED_2]: letterToSign,
  [Types.INFRINGEMENT_SIGNED]: infringementLetter,
  [Types.INFRINGEMENT_LETTER_RECIEVED]: infringementLetter,
  [Types.INSTANT_DEFECT_REPORT_APPROVED]: approved(screens.instantSignatoryReportDetails),
  [Types.DEFECT_REPORT_APPROVED]: approved(screens.signatoryReport.reportDetail),
  [Types.INFRINGMENT_NOTIFICATION_LETTER_ACCEPT]: () => [screens.InfringmentsListingScreen],
  [Types.INFRINGMENT_CHAT]: byId(screens.infringementChat, {
    driverName: 'Infringement Chat',
    isChatWorks: true,
  }),
  [Types.ROAD_ACCIDENT_CHAT]: byId(screens.roadReportsChat, {
    driverName: 'Road Accident',
    isChatWorks: true,
  }),
  [Types.PERSONAL_ACCIDENT_CHAT]: byId(screens.accidentReportsChat, {
    driverName: 'Personal Accident',
    isChatWorks: true,
  }),
  [Types.INDUCTION_PACK_SIGNED]: signedInduction,
  [Types.PMIPDFS]: byId(screens.pmiPDFsViewer, { title: 'PMI Documents' }),
};

/** Chats mark their own messages as read. */
const staysUnread = new Set<string>([
  Types.TICKET_LIVE_CHAT,
  Types.TICKET_LIVE_CHAT2,
  Types.INFRINGMENT_CHAT,
  Types.ROAD_ACCIDENT_CHAT,
  Types.PERSONAL_ACCIDENT_CHAT,
  Types.TICKET_COMMENTS,
]);

/** Makes the account active that the notification belongs to. */
function becomeOwner(userId: Id | null | undefined): boolean {
  const { auth } = store.getState();
  if (!userId || sameId(userId, auth.activeUserData.user?.id)) return true;
  const owner = auth.allLoggedInUsers.find(account => sameId(account.user.id, userId));
  if (owner) switchAccount(owner);
  return owner !== undefined;
}

/** Opens the screen that a notification is about, under the account that it belongs to. */
export function handleNotificationNavigation(payload: NotificationPayload | null | undefined): void {
  const type = payload?.type;
  if (!type) return;
  if (!becomeOwner(payload.userId)) {
    showAlert('Sorry', 'You are not logged in as notification owner');
    return;
  }
  const user = activeUser(store.getState());
  const isManager = (payload.user_role || user?.role) === UserRole.Signatory;
  const target = targets[type]?.({ id: payload.type_id ?? undefined, isManager, user });
  if (target) navigate(...target);

  const { notification_id } = payload;
  if (notification_id && !staysUnread.has(type))
    void notificationService.updateNotificationStatus(notification_id).catch(() => undefined);
}
