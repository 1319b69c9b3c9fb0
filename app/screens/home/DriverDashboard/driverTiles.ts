import { images } from '@/assets/images';
import { sidebarIcons as icons } from '@/assets/sidebarIcons';
import { ScreenTypes } from '@/constants/screenTypes';
import { screens } from '@/navigation';
import { openInductions, openVehicleChecks } from '@/navigation/inductionGate';
import type { AccountUser } from '@/records/account';

import type { DashboardTile } from '../FeatureGrid';

/**
 * The tiles of a driver's home. `setBusy` covers the home while the back end is asked whether the driver may begin a
 * check.
 */
export function driverTiles(
  user: AccountUser | undefined,
  setBusy: (isBusy: boolean) => void,
): DashboardTile[] {
  const inductions: DashboardTile = {
    text: 'Inductions',
    icon: images.driverDashboard.inductionPacks,
    route: screens.inductionFormListing,
    onPress: () => openInductions(user),
  };
  return [
    {
      text: 'Vehicle Checks',
      icon: images.driverDashboard.vehicleChecks,
      route: screens.getUserVehicles,
      onPress: () => void openVehicleChecks(undefined, setBusy),
      isMain: true,
    },
    {
      text: 'Instant Checks',
      icon: icons.instantChecks,
      route: screens.getUserVehicles,
      onPress: () => void openVehicleChecks(ScreenTypes.InstantDDR, setBusy),
    },
    { text: 'Check MOT & TAX', icon: icons.checkMOT, route: screens.mot.checkMot },
    { text: 'Record Fuel', icon: icons.fuelRecord, route: screens.fuelMeasureScreen },
    { text: 'Record AdBlue', icon: icons.adblue, route: screens.adblueMeasureScreen },
    {
      text: 'Training Documents',
      icon: icons.trainingDocuments,
      route: screens.tbtDocuments.trainingDocumentSelection,
    },
    {
      text: 'Torque Register',
      icon: icons.torqueRegister,
      route: screens.torque.selectVehicleSelectionScreen,
    },
    {
      text: 'Tyre / Wheel',
      icon: images.driverDashboard.tyreWheel,
      route: screens.tyre.selectVehicleSelectionScreen,
    },
    ...(user?.driver?.client?.is_induction_pack === 1 ? [inductions] : []),
  ];
}
