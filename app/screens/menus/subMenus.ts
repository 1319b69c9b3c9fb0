import { images } from '@/assets/images';
import { sidebarIcons as icons } from '@/assets/sidebarIcons';
import { appConstants } from '@/constants/appConstants';
import { ScreenTypes } from '@/constants/screenTypes';
import { screens } from '@/navigation';
import { goToUrl } from '@/platform/links';
import type { Id } from '@/records/common';
import { openCommunity } from '@/store/community';
import { colors } from '@/theme';

import { group, page, type SidebarMenuItem } from './menuRecords';

/** Entries that the menus of several roles share. */

export const home: SidebarMenuItem = {
  title: 'Home',
  icon: images.slider.home,
  isGray: true,
  tintColor: colors.lightGreen,
};

/** Opens the drivers' network. */
export const community: SidebarMenuItem = {
  title: 'Community',
  icon: icons.socialCommunity,
  isNew: true,
  onPress: openCommunity,
};

export const fleetLists = [
  page('Vehicles', images.allDrivers.vehicles, screens.vehiclesListingNew),
  page('Trailers', icons.trailer, screens.trailersListingNew),
  page('Drivers', icons.driver, screens.drivers.allDriversNew),
];

export const signatories = page('Signatories', icons.signatories, screens.signatories);

export const defectReports = [
  page('Not Defected', icons.notDefected, screens.signatoryReport.notDefected),
  page('Open Defects', icons.openDefects, screens.signatoryReport.openDefeted),
  page('Closed Defects', icons.closedDefect, screens.signatoryReport.closeDefected),
];

export const whoWasTheDriver = page('Who Was The Driver', icons.whoWasDriver, screens.whoWasTheDriver);

export const instantDefectReports = [
  page('Open Defects', icons.openDefects, screens.instantOpenDefectReports),
  page('Closed Defects', icons.closedDefect, screens.instantClosedDefectReports),
];

export const torqueReports = group(
  'Torque Register Reports',
  icons.tyreTorqueReprt,
  page('Vehicle', icons.vehicleTorqueReport, screens.main.torqueReport, { type: 'vehicle' }),
  page('Trailer', icons.trailerTorqueReport, screens.main.torqueReport, { type: 'trailer' }),
);

export const tyreReports = group(
  'Tyre/Wheel Reports',
  icons.vehicleTyreReport,
  page('Vehicle', icons.vehicleTyreReport, screens.tyreReports.vehicleTyreReportListing),
  page('Trailer', icons.trailerTyreReport, screens.tyreReports.trailerTyreReportListing),
);

export const accidentReports = group(
  'Accident Reports',
  icons.accidentReports,
  page('Workshop Accident', images.accidentIcon, screens.personalAccidentReports),
  page('Road Traffic Accident', icons.roadAccident, screens.roadAccidentReports),
);

export const trainingArchive = page('Archive', icons.toArchive, screens.tbtDocuments.archiveTbtReport);

const viewOnly = { type: ScreenTypes.DocumentCenter, isHideAdd: true } as const;

export const documentCentre = (clientId: Id | undefined) =>
  group(
    'Document Centre',
    icons.documentCenter,
    group(
      'Vehicle',
      icons.vehicleDocumentCenter,
      page('View', icons.viewDocumentCenter, screens.documentCenter, viewOnly),
      page('Upload', icons.uploadDocumentCenter, screens.uploadDocumentCenter),
    ),
    group(
      'Trailer',
      icons.trailerDocumentCenter,
      page('View', icons.viewDocumentCenter, screens.trailerDocumentCenter, viewOnly),
      page('Upload', icons.uploadDocumentCenter, screens.uploadTrailerDocumentCenter),
    ),
    group(
      'Driver',
      icons.driverDocumentCenter,
      page('Documents', icons.viewDocumentCenter, screens.driverDocumentCenter, { clientId }),
      page('Driver Licence', icons.documentCenter, screens.driverDriverLicenceView),
      page('Upload', icons.uploadDocumentCenter, screens.driverDocumentCenterUpload),
    ),
  );

export const planners = group(
  'Planners',
  icons.planner,
  page('Vehicle', icons.vehiclePlanner, screens.vehiclePlanner),
  page('Trailer', icons.trailerPlanner, screens.trailerPlanner),
  page('Driver', icons.driverPlanner, screens.driverPlanner),
);

export const infringements = page(
  'Tacho Infringements & Letters',
  icons.tachoInfringements,
  screens.InfringmentsListingScreen,
);

export const tachoPages = [
  page('Tacho Schedules', icons.tachoScedules, screens.tachoDownloadScheduleScreen),
  page('Tacho Instant Downloads', icons.tachoDownload, screens.tachoInstantDownloads),
  page('Tacho Reports', icons.tachoReports, screens.tachoReportsWebView),
  group(
    'Activity Charts',
    icons.activityChart,
    page('Vehicle', icons.vehicleChecks, screens.selectVehicleForActivityChart),
    page('Driver', icons.driverActivity, screens.selectDriverForActivityChart),
  ),
];

export const signedInductions = page(
  'Signed Inductions',
  icons.signedInduction,
  screens.signatoryInductionDocs,
);

export const videoMonitoring = page('Video Monitoring', icons.videoMonitoring, screens.videoMonitoring);

export const gapAnalysis = group(
  'Company Gap Analysis',
  icons.companyGapAnalysis,
  page('Reports', icons.gapReports, screens.gapAnalysisReports),
  page('Generate', icons.gapReportGenerate, screens.montlyAutoReports),
);

const trackers = [
  page('Add Device / Tracker', icons.addTracker, screens.vehcileDevices.allVehicles),
  page('Change Device / Tracker', icons.changeTracker, screens.changeVehicleDevice),
];
const tripHistory = page('Trip History', icons.tripHistory, screens.tripHistoryVehicles);

export const telematics = group('Telematics', icons.telemetics, ...trackers, tripHistory);
export const installerTelematics = group('Telematics', icons.telemetics, ...trackers);

export const techSupport = group(
  'Tech Support',
  icons.techSupport,
  page('Tickets', images.ticket, screens.helpCenterTickets),
  page('Live Chat', icons.liveChat, screens.helpCenterLiveChat),
);

export const notifications = group(
  'Notifications',
  images.notificationBell,
  page('Notification Centre', icons.notificationCenter, screens.main.notification),
  page('Notification Control', icons.notificationControl, screens.main.notificationControl),
);

export const invoices = page('Invoices', icons.invoice, screens.pendingInvoicesScreen);

export const deleteAccount = page('Delete Account', icons.deleteAccount, screens.deleteAccount);

export const privacyPolicy: SidebarMenuItem = {
  title: 'Privacy Policy',
  icon: icons.newPrivacyPolicy,
  onPress: () => goToUrl(appConstants.privacyPolicyPage),
};

export const help: SidebarMenuItem = {
  title: 'Help',
  icon: icons.help,
  onPress: () => goToUrl(appConstants.videoChannelPage),
};
