import type { ScreenTypes, TyreWheelManagementType } from '@/constants/screenTypes';
import type { AccidentReportMedia } from '@/records/accidentReports';
import type { Flag, Id } from '@/records/common';
import type { ActivityChart } from '@/records/activityChart';
import type { ClientRecord } from '@/records/customer';
import type { PmiSheet } from '@/records/documents';
import type { DriverRecord } from '@/records/driver';
import type { SavedMot } from '@/records/government';
import type { PushedType } from '@/records/infringements';
import type { MandatoryPack } from '@/records/induction';
import type { SavedTorqueReadings, TorqueReportRecord } from '@/records/reports';
import type { SignatoryUser } from '@/records/signatory';
import type { FeedPost, SocialSignupForm } from '@/records/social';
import type { TachoSchedule } from '@/records/tachoSchedule';
import type { TrailerRecord } from '@/records/trailer';
import type { VehicleRecord, VehicleWithMapData } from '@/records/vehicle';
import type { TorquePosition, WheelPlan, WheelReading } from '@/records/wheels';

import type { screens, socialScreens } from './screens';

type Leaves<Table> = Table extends string ? Table : { [Key in keyof Table]: Leaves<Table[Key]> }[keyof Table];

export type RouteName = Leaves<typeof screens> | Leaves<typeof socialScreens>;

/** One record, known by its id alone: notifications bring no more. */
type ById = { id?: Id };

/** Files that are shown one at a time. */
export type FileViewerParams = {
  paths?: (string | null | undefined)[];
  heading?: string;
  /** What the file is called where it is listed. */
  type?: string;
  isHideDownload?: boolean;
  /** Names the button that leads to the last file. */
  onLastButton?: string;
  /** With `signature`: what the reader has signed. */
  readUnderstood?: string;
  /** Address of the picture. */
  signature?: string;
  driverName?: string;
  signatureAt?: string;
};

/** A report as the manager reviews it. */
type ReviewParams = {
  /** A row of a list, or the id alone. */
  item: { id: Id };
  /** Offers to close the defects. */
  isViewDefects?: boolean;
  /** Shows who signed. */
  isSignedInfo?: boolean;
  /** Leaves out when the report was closed. */
  isHideManagerSign?: boolean;
};

/** The steps of an instant report hand each other the vehicle; those of a check find it in the store. */
type CheckStepParams = { screenType?: ScreenTypes; vehicleData?: VehicleRecord };

/** What was entered of a wheel reading when the phone closed the app, and when the reading began. */
export type BegunReading<Position = WheelReading> = { at: number; odometer: string; wheels?: Position[] };
type Begun<Position> = { begun?: BegunReading<Position> };

/** A second torque reading brings along the first one. */
type SecondReading = { parent_id?: Id; oldValues?: SavedTorqueReadings };

/** What a vehicle is chosen for; `undefined`: a walk-around check. */
export type VehicleRoad =
  | ScreenTypes.InstantDDR
  | TyreWheelManagementType.Vehicle
  | TyreWheelManagementType.VehicleTorque
  | undefined;

/** The choice of a vehicle or trailer, with which a check or reading begins. */
type Road = {
  type?: VehicleRoad;
  screenType?: ScreenTypes;
  isHideAdd?: boolean;
};

/** Whose documents are shown, and of which type; a driver is known by the user id. */
type CentreParams = {
  type?: ScreenTypes.DocumentCenter;
  isHideAdd?: boolean;
  vehicleId?: Id;
  vehicleNumber?: string;
  selectedEventType?: string;
};

/** A planner gives `typeParam`, but no registration number. */
type UploadParams = { vehicleIdParam?: Id; vehicleNumberParam?: string | null; typeParam?: string };

/** A new inspection sheet begins with what was entered before it, a stored one comes whole. */
type CheckFormParams = { screenProps: PmiSheet; companyName?: string; isEdit?: boolean; editId?: Id };

/** The first document of a type is known by its owner, a later one by itself; a driver’s by its record. */
type ReplacementParams = {
  isInitial?: boolean;
  vehicleId?: Id;
  vehicel_document_id?: Id;
  driver_document_id?: Id;
  reasonService: string;
  /** Name of the vehicle, trailer or driver. */
  name?: string;
};

/** A case that its transport manager writes about. */
type CaseParams = {
  id: Id;
  /** Address of the letter that the case began with. */
  infringementLetter?: string | null;
  pushedType?: PushedType;
};

/** `id` is the record of the driver's pack, `induction_pack_id` the pack's kind, its `sort_id`. */
type PackParams = { id: Id; induction_pack_id: Id };

/** The parameters of each route that has any: `navigate` takes no others, and its screen gets these. */
export type RouteParams = {
  // Accounts and homes
  [screens.mainStack]: { screen?: typeof screens.main.dashboard };
  [screens.termsAndCondition]: { url: string; id: number };
  [screens.main.assetDetailModal]: {
    item: VehicleWithMapData;
    /** Follows the vehicle instead of showing its way on one day. */
    isLive?: boolean;
    isHideDate?: boolean;
  };
  [screens.fileViewer]: FileViewerParams;
  [screens.invoicePdfScreen]: {
    invoicePdf?: string | null;
    invoiceNumber: string;
    /** "Jan" */
    invoiceMonth: string;
  };

  // Checks and their review
  [screens.getUserVehicles]: Road;
  [screens.main.driverChecks.odoMeterReadingForm]: CheckStepParams;
  [screens.main.driverChecks.adBlueFuelLevel]: CheckStepParams;
  [screens.instantDDR]: CheckStepParams;
  [screens.main.vehicleDefectReportDetail]: ById;
  [screens.instantDefectDetails]: ById;
  [screens.signatoryReport.reportDetail]: ReviewParams;
  [screens.instantSignatoryReportDetails]: ReviewParams;

  // Tyres and torque
  [screens.selectTrailerScreen]: Road;
  [screens.tyre.tyreReadingScreen]: Begun<WheelReading> & { item: VehicleRecord };
  [screens.tyre.trailerwheelplanDetaiil]: Begun<WheelReading> & {
    registration_number: string;
    wheel_plan_id: Id;
    wheel_plan?: WheelPlan['wheel_plan_setup'];
  };
  [screens.torque.vehicleTyreReadingScreen]: Begun<TorquePosition> &
    SecondReading & {
      item: VehicleRecord;
      prevOdoReading?: Id;
      prevHaveTrailer?: TorqueReportRecord['have_trailer'];
    };
  [screens.torque.trailerwheelplanDetaiil]: Begun<TorquePosition> &
    SecondReading & {
      registration_number: string;
      wheel_plan_id?: Id;
    };
  [screens.main.torqueReport]: { type?: 'vehicle' | 'trailer' };
  [screens.main.torquereportDetail]: { torque_id?: Id };
  [screens.tyreReports.vehicleTyreReportDetail]: ById;
  [screens.tyreReports.trailerTyreReportDetail]: ById;

  // Fleet records
  [screens.drivers.driverDetailNewScreen]: { item: DriverRecord };
  [screens.drivers.driverEditNewScreen]: { id: Id };
  [screens.drivers.assignVehicle]: { driverId: Id; driverName?: string };
  [screens.trailerDetailNew]: { item: TrailerRecord };
  [screens.editTrailerNewScreen]: { id: Id };
  [screens.vehicleDetailNew]: { item: VehicleRecord };
  [screens.editVehicleNew]: { id: Id };
  [screens.mot.motSingleReport]: { item: SavedMot };

  // Document centres
  [screens.documentCenter]: CentreParams;
  [screens.trailerDocumentCenter]: CentreParams;
  [screens.driverDocumentCenter]: Omit<CentreParams, 'type' | 'isHideAdd'> & { clientId?: Id; driverId?: Id };
  [screens.uploadDocumentCenter]: UploadParams & { isMixer?: boolean };
  [screens.uploadTrailerDocumentCenter]: UploadParams;
  [screens.driverDocumentCenterUpload]: {
    driverIdParam?: Id;
    driverNewIdParam?: Id;
    driverNameParam?: string;
    typeParam?: 'document' | 'licence';
    /** A planner's code of the document type. */
    inTypeParam?: string;
  };
  [screens.driverDriverLicenceView]: { driverIdParam?: Id; driverNameParam?: string };
  [screens.pmiFormDocumentCenter]: CheckFormParams;
  [screens.trailerPMIDocumentCenter]: CheckFormParams;
  [screens.updateDocumentCenterDoc]: ReplacementParams;
  [screens.updateTrailerDocumentCenterDoc]: ReplacementParams;
  [screens.updateDriverDocumentCenterDoc]: ReplacementParams;
  [screens.pmiPDFsViewer]: ById & { title: string };

  // Customers and signatories
  [screens.clientDetail]: { item: ClientRecord };
  [screens.editClient]: { id: Id };
  [screens.signatoryDetail]: { item: SignatoryUser };
  [screens.editSignatory]: { id: Id };

  // Letters, inductions, training documents
  [screens.notificationLetter]: ById & { url?: string; allow_reject_again?: unknown };
  [screens.infringments]: ById & { url?: string | null };
  [screens.infringementAlertInApp]: ById & { url?: string | null };
  [screens.infringmentsDetailPDFViewer]: ById;
  [screens.infringmentNotificationPdfViewer]: ById & { driverName?: string };
  [screens.infringmentDecisionPDFViewer]: ById & { driverName?: string };
  [screens.infringementChat]: ById & { driverName?: string; isChatWorks?: boolean };
  [screens.invitationToHearing]: CaseParams;
  [screens.decisionLetter]: CaseParams & { driverName?: string };
  [screens.inductionFormInput]: PackParams;
  [screens.inductinFormViewer]: ById & { userIdParam?: Id; is_hide_signed?: boolean };
  [screens.inductionHtmlFormViewer]: PackParams & { is_signed?: Flag; userIdParam?: Id };
  [screens.signatoryInductionDocDetail]: { driver_id: Id; document_id: Id };
  [screens.mandatoryInductionDocDetail]: { data: MandatoryPack[] };
  [screens.tbtDetailScreen]: { item: { document_id?: Id; id?: Id; user_id?: Id; name?: string } };

  // Accident reports and help
  [screens.accidentReportsMedia]: { media: AccidentReportMedia[]; title?: string };
  [screens.accidentReportDetailPdf]: ById & { screenType: 'Personal' | 'Road' };
  [screens.accidentReportsChat]: ById & { driverName?: string; isChatWorks?: boolean };
  [screens.roadReportsChat]: ById & { driverName?: string; isChatWorks?: boolean };
  [screens.helpCenterTicketDetails]: ById;

  // Reports and telematics
  [screens.vehicleTripHistoryDetail]: { vehicleNumber: string; vehicleId: Id };
  [screens.vehcileDevices.vehicleDeviceScan]: {
    /** Id and registration as the telematics service has them. */
    id: Id;
    registration_number: string;
    isInstaller: boolean;
    /** The customer whose vehicle it is, when an installer has chosen one. */
    selectedC: string;
  };
  [screens.singleGapAnalysisReport]: { id: Id; title: string };
  [screens.driverActivityChart]: ActivityChart;
  [screens.vehicleActivityChart]: ActivityChart;
  /** Without parameters: a new schedule. */
  [screens.createTachoSchedule]: { editItem?: TachoSchedule; isEditMode?: boolean };
  [screens.tachoDownloadScheduleDetail]: { id: Id; vehicleNumber: string };
  [screens.videoListingForMonitor]: { dId?: Id; vNo?: string };
  [screens.videoPlayerScreen]: {
    /** The session of the video server. */
    jId?: string;
    dId: Id;
    /** Which of the device's cameras, from 0. */
    index: number;
  };
  [screens.videoWebView]: { dId?: Id };
  [screens.videomapAndStatusForVehicle]: { vNo: string };
  [screens.fullScreenVideo]: { deviceId: Id; jSession?: string; channel: number };
  [screens.plannerDocViewer]: { url?: string; documentName?: string };

  // The drivers' network
  [socialScreens.signup2]: { form: SocialSignupForm };
  /** Without parameters: a new post. */
  [socialScreens.createPost]: {
    editMode?: boolean;
    postId?: Id;
    initialCaption?: string;
    /** The post as it is drawn: every list then shows the new caption. */
    post?: FeedPost;
  };
  [socialScreens.profile]: {
    user_id: Id;
    /** Name and picture to show until the record has come. */
    user_name?: string;
    user_username?: string;
    user_avatar?: string;
  };
  [socialScreens.postDetail]: {
    postId: Id;
    /** The repost through which the post was found. */
    repost_id?: Id;
    openKeyboard?: boolean;
    /** The post as the list has loaded it that opens this screen. */
    post?: FeedPost;
  };
  [socialScreens.socialJobDetail]: { jobId: Id; jobTitle?: string };
};

/** What follows the name of a route: nothing, its parameters, or these when some of them must be there. */
export type Args<Name extends RouteName> = Name extends keyof RouteParams
  ? object extends RouteParams[Name]
    ? [params?: RouteParams[Name]]
    : [params: RouteParams[Name]]
  : [];

/** Routes that open without parameters. */
export type PlainRoute = { [Name in RouteName]: [] extends Args<Name> ? Name : never }[RouteName];

/** Routes of a record that its id alone opens. */
export type RecordRoute = {
  [Name in keyof RouteParams]: 'id' extends keyof RouteParams[Name]
    ? object extends Omit<RouteParams[Name], 'id'>
      ? Name
      : never
    : never;
}[keyof RouteParams];

/** A route with its parameters, for tables of them: `target(screens.…, { … })`. */
export type Target = { [Name in RouteName]: readonly [name: Name, ...params: Args<Name>] }[RouteName];

/** The properties of a route's screen. */
export type ScreenProps<Name extends RouteName> = {
  route: Name extends keyof RouteParams
    ? object extends RouteParams[Name]
      ? { params?: RouteParams[Name] }
      : { params: RouteParams[Name] }
    : object;
};
