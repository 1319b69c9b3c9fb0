import { images } from '@/assets/images';
import { sidebarIcons as icons } from '@/assets/sidebarIcons';
import { ScreenTypes } from '@/constants/screenTypes';
import { UserRole } from '@/constants/userRoles';
import { screens } from '@/navigation';
import { openInductions } from '@/navigation/inductionGate';
import { isSigner, type AccountUser, type ClientCompany } from '@/records/account';

import { group, page, present, type SidebarMenuItem, type SidebarMenuSection } from '../menuRecords';
import * as shared from '../subMenus';

type Actions = {
  openVehicleChecks: (type?: ScreenTypes.InstantDDR) => void;
  openSignature: () => void;
};

/**
 * With this value of the company's `vehicle_monitoring`, managers can watch videos. For the company's own account, the
 * value is 1.
 */
const monitoredByManagers = 212222;

/** The side menu of every account but a company's own. */
export function mainMenu(
  user: AccountUser | undefined,
  actions: Actions,
  reportsLeft = 0,
): SidebarMenuSection[] {
  const role = user?.role;
  const isSignatory = role === UserRole.Signatory;
  const isInstaller = role === UserRole.Installer;
  const isFleetStaff = !isInstaller && role !== UserRole.Guest;
  return [
    { menu: [shared.home, shared.community] },
    { menu: isFleetStaff ? dailyWork(user, actions) : [] },
    { heading: 'Transport Manager Panel', menu: isSignatory ? managerPanel(user?.signatory?.client) : [] },
    { menu: isInstaller ? installerPanel : [] },
    {
      menu: present([
        ...(isFleetStaff ? ownAffairs(user, actions, reportsLeft) : []),
        isSignatory && user?.signatory?.view_invoice === 1 && shared.invoices,
        shared.deleteAccount,
        shared.privacyPolicy,
        shared.help,
      ]),
    },
  ];
}

function dailyWork(user: AccountUser | undefined, { openVehicleChecks }: Actions): SidebarMenuItem[] {
  const isDriver = user?.role === UserRole.Driver;
  const isSignatory = user?.role === UserRole.Signatory;
  return present([
    group(
      'Roadworthiness',
      icons.roadWorthiness,
      {
        ...page('Vehicle Checks', images.driverDashboard.vehicleChecks, screens.getUserVehicles),
        beforeNavigate: () => openVehicleChecks(),
      },
      {
        ...page('Instant Vehicle Checks', icons.instantChecks, screens.getUserVehicles),
        beforeNavigate: () => openVehicleChecks(ScreenTypes.InstantDDR),
      },
      group(
        'Tyre/Wheel Management',
        icons.tyre,
        page('Tyre / Wheel', images.slider.tyreGrey, screens.tyre.selectVehicleSelectionScreen),
        page('Torque Register', icons.torqueRegister, screens.torque.selectVehicleSelectionScreen),
      ),
      page('Check MOT & TAX', icons.checkMOT, screens.mot.checkMot),
    ),
    group(
      'Fuel & AdBlue',
      images.driverDashboard.fuel,
      page('Record Fuel', icons.fuelRecord, screens.fuelMeasureScreen),
      page('Record AdBlue', icons.adblue, screens.adblueMeasureScreen),
    ),
    group(
      'Reports',
      images.slider.document,
      !isSignatory && page('Vehicle Check Defects', images.slider.fuel, screens.main.vehicleDefectsReports),
      !isSignatory && page('Instant Defect Reports', images.slider.fuel, screens.instantDefectReports),
      shared.torqueReports,
      shared.tyreReports,
      page('MOT & TAX History', icons.motSearchHistory, screens.mot.motSearchHistory),
    ),
    (isDriver || isSignatory) &&
      group(
        'Training Documents',
        icons.trainingDocuments,
        page('To Read', icons.toRead, screens.tbtDocuments.toReadTbtReport),
        shared.trainingArchive,
      ),
    isSignatory && shared.documentCentre(user?.signatory?.client?.id),
    shared.accidentReports,
    isDriver &&
      user.driver?.client?.is_induction_pack === 1 && {
        ...page('Inductions', images.driverDashboard.inductionPacks, screens.inductionFormListing),
        beforeNavigate: () => openInductions(user),
      },
    isDriver && shared.infringements,
  ]);
}

const ownAffairs = (
  user: AccountUser | undefined,
  { openSignature }: Actions,
  reportsLeft: number,
): SidebarMenuItem[] =>
  present([
    shared.techSupport,
    isSigner(user) && { title: 'Update Signature', icon: images.slider.signature, onPress: openSignature },
    {
      ...page('Offline Reports Requests', icons.offlineReports, screens.offlineReqeuests),
      count: reportsLeft,
    },
    shared.notifications,
  ]);

const managerPanel = (client: ClientCompany | undefined): SidebarMenuItem[] =>
  present([
    group('Signatory Reports', icons.signatoryReports, ...shared.defectReports, shared.whoWasTheDriver),
    group('Instant Signatory Reports', icons.instantSignatory, ...shared.instantDefectReports),
    group(
      'Traffic',
      icons.traffic,
      shared.infringements,
      ...(client?.is_tacho ? shared.tachoPages : []),
      client?.is_induction_pack === 1 && shared.signedInductions,
      client?.vehicle_monitoring === monitoredByManagers && shared.videoMonitoring,
    ),
    ...shared.fleetLists,
    shared.planners,
    client?.gap_analysis_report && shared.gapAnalysis,
    shared.telematics,
  ]);

const installerPanel = [
  page('Customers', icons.customer, screens.clients),
  shared.signatories,
  ...shared.fleetLists,
  shared.installerTelematics,
  shared.techSupport,
];
