import { screens } from '@/navigation/screens';

import { DrawerNavigator } from './DrawerNavigator';
import { idOfItem, lazyScreen, recordScreen } from './lazyScreen';
import type { Routes } from './routes';

/** Every route of a signed-in account with the screen that draws it. A screen is built when it is first shown. */
export const mainRoutes: Routes = {
  [screens.loader]: {
    component: lazyScreen(() => require('@/screens/entry/GatedLoaderScreen').GatedLoaderScreen),
  },
  [screens.mainStack]: { component: DrawerNavigator, options: { gestureEnabled: false } },
  [screens.termsAndCondition]: {
    component: recordScreen(() => require('@/screens/entry/TermsAndConditionScreen').TermsAndConditionScreen),
  },
  [screens.main.addNewAccount]: {
    component: lazyScreen(() => require('@/screens/entry/AddNewAccountScreen').AddNewAccountScreen),
  },
  [screens.inAppSignUp]: {
    component: lazyScreen(() => require('@/screens/entry/SignupScreen').SignupScreen),
  },
  [screens.inductionUserDetailsGetter]: {
    component: recordScreen(
      () => require('@/screens/identity/InductionUserDetailsScreen').InductionUserDetailsScreen,
    ),
  },
  [screens.deleteAccount]: {
    component: recordScreen(() => require('@/screens/accounts/DeleteAccountScreen').DeleteAccountScreen),
  },
  [screens.fileViewer]: {
    component: lazyScreen(() => require('@/screens/fileViewer/FileViewerScreen').FileViewerScreen),
  },
  [screens.offlineReqeuests]: {
    component: lazyScreen(
      () => require('@/screens/offlineRequests/OfflineRequestsScreen').OfflineRequestsScreen,
    ),
  },
  [screens.getUserVehicles]: {
    component: lazyScreen(() => require('@/screens/vehicleSelection/GetUserVehicles').GetUserVehicles),
  },
  [screens.main.driverChecks.selectShift]: {
    component: lazyScreen(() => require('@/screens/checks/SelectVehicleFormScreen').SelectVehicleFormScreen),
  },
  [screens.main.driverChecks.odoMeterReadingForm]: {
    component: lazyScreen(
      () => require('@/screens/checks/OdoMeterReadingFormScreen').OdoMeterReadingFormScreen,
    ),
  },
  [screens.main.driverChecks.adBlueFuelLevel]: {
    component: lazyScreen(
      () => require('@/screens/checks/AdBlueAndFuelLevelScreen').AdBlueAndFuelLevelScreen,
    ),
  },
  [screens.main.driverChecks.reportForm]: {
    component: lazyScreen(() => require('@/screens/checks/ReportFormScreen').ReportFormScreen),
  },
  [screens.main.driverChecks.reportFormV2]: {
    component: lazyScreen(() => require('@/screens/checks/VehicleChecksV2').VehicleChecksV2),
  },
  [screens.instantDDR]: {
    component: lazyScreen(() => require('@/screens/checks/InstantDDRScreen').InstantDDRScreen),
  },
  [screens.fuelMeasureScreen]: {
    component: lazyScreen(() => require('@/screens/fuel/FuelMeasureScreen').FuelMeasureScreen),
  },
  [screens.adblueMeasureScreen]: {
    component: lazyScreen(() => require('@/screens/fuel/AdblueMeasureScreen').AdblueMeasureScreen),
  },
  [screens.tyre.selectVehicleSelectionScreen]: {
    component: lazyScreen(
      () => require('@/screens/wheels/TyreVehicleSelectionScreen').TyreVehicleSelectionScreen,
    ),
  },
  [screens.torque.selectVehicleSelectionScreen]: {
    component: lazyScreen(
      () => require('@/screens/wheels/TorqueVehicleSelectionScreen').TorqueVehicleSelectionScreen,
    ),
  },
  [screens.selectTrailerScreen]: {
    component: lazyScreen(() => require('@/screens/wheels/SelectTrailerScreen').SelectTrailerScreen),
  },
  [screens.tyre.tyreReadingScreen]: {
    component: recordScreen(() => require('@/screens/wheels/TyreReadingScreen').TyreReadingScreen, idOfItem),
  },
  [screens.tyre.trailerwheelplanDetaiil]: {
    component: recordScreen(
      () => require('@/screens/wheels/TrailerWheelPlanDetail').TrailerWheelPlanDetail,
      ({ registration_number, wheel_plan_id }) => `${registration_number}:${wheel_plan_id}`,
    ),
  },
  [screens.signatoryReport.notDefected]: {
    component: lazyScreen(() => require('@/screens/defectReports/NotDefectedScreen').NotDefectedScreen),
  },
  [screens.signatoryReport.openDefeted]: {
    component: lazyScreen(() => require('@/screens/defectReports/OpenDefectedScreen').OpenDefectedScreen),
  },
  [screens.signatoryReport.closeDefected]: {
    component: lazyScreen(() => require('@/screens/defectReports/ClosedDefectedScreen').ClosedDefectedScreen),
  },
  [screens.instantOpenDefectReports]: {
    component: lazyScreen(
      () => require('@/screens/defectReports/OpenInstantDefectReports').OpenInstantDefectReports,
    ),
  },
  [screens.instantClosedDefectReports]: {
    component: lazyScreen(
      () => require('@/screens/defectReports/ClosedInstantDefectReports').ClosedInstantDefectReports,
    ),
  },
  [screens.main.vehicleDefectsReports]: {
    component: lazyScreen(
      () => require('@/screens/defectReports/VehicleDefectReportsScreen').VehicleDefectReportsScreen,
    ),
  },
  [screens.instantDefectReports]: {
    component: lazyScreen(
      () =>
        require('@/screens/defectReports/VehicleInstantDefectReportsScreen')
          .VehicleInstantDefectReportsScreen,
    ),
  },
  [screens.main.vehicleDefectReportDetail]: {
    component: recordScreen(
      () =>
        require('@/screens/defectReports/VehicleDefectReportDetailScreen').VehicleDefectReportDetailScreen,
    ),
  },
  [screens.instantDefectDetails]: {
    component: recordScreen(
      () => require('@/screens/defectReports/InstantDefectReportDetails').InstantDefectReportDetails,
    ),
  },
  [screens.signatoryReport.reportDetail]: {
    component: recordScreen(
      () => require('@/screens/defectReports/SignatoryReportDetail').SignatoryReportDetail,
      idOfItem,
    ),
  },
  [screens.instantSignatoryReportDetails]: {
    component: recordScreen(
      () => require('@/screens/defectReports/InstantSignatoryReportDetail').InstantSignatoryReportDetail,
      idOfItem,
    ),
  },
  [screens.main.notification]: {
    component: recordScreen(() => require('@/screens/notifications/NotificationScreen').NotificationScreen),
  },
  [screens.main.notificationControl]: {
    component: recordScreen(
      () => require('@/screens/notifications/NotificationControlCenter').NotificationControlCenter,
    ),
  },
  [screens.pendingInvoicesScreen]: {
    component: recordScreen(() => require('@/screens/invoices/PendingInvoicesScreen').PendingInvoicesScreen),
  },
  [screens.invoicePdfScreen]: {
    component: recordScreen(
      () => require('@/screens/invoices/InvoicePdfScreen').InvoicePdfScreen,
      params => params.invoicePdf,
    ),
  },
  [screens.torque.vehicleTyreReadingScreen]: {
    component: recordScreen(
      () => require('@/screens/wheels/TorqueVehicleTyreReading').TorqueVehicleTyreReading,
      params => [idOfItem(params), params.parent_id].join(),
    ),
  },
  [screens.torque.trailerwheelplanDetaiil]: {
    component: recordScreen(
      () => require('@/screens/wheels/TorqueTrailerWheelPlanDetail').TorqueTrailerWheelPlanDetail,
      params => [params.registration_number, params.wheel_plan_id, params.parent_id].join(),
    ),
  },
  [screens.main.torqueReport]: {
    component: recordScreen(
      () => require('@/screens/wheels/TorqueReport').TorqueReport,
      params => params.type,
    ),
  },
  [screens.main.torquereportDetail]: {
    component: recordScreen(
      () => require('@/screens/wheels/TorqueReportDetail').TorqueReportDetail,
      params => params.torque_id,
    ),
  },
  [screens.tyreReports.vehicleTyreReportListing]: {
    component: lazyScreen(
      () => require('@/screens/wheels/VehicleTyreReportListingScreen').VehicleTyreReportListingScreen,
    ),
  },
  [screens.tyreReports.trailerTyreReportListing]: {
    component: lazyScreen(
      () => require('@/screens/wheels/TrailerTyreReportListingScreen').TrailerTyreReportListingScreen,
    ),
  },
  [screens.tyreReports.vehicleTyreReportDetail]: {
    component: recordScreen(
      () => require('@/screens/wheels/VehicleTyreReportDetailScreen').VehicleTyreReportDetailScreen,
    ),
  },
  [screens.tyreReports.trailerTyreReportDetail]: {
    component: recordScreen(
      () => require('@/screens/wheels/TrailerTyreReportDetailScreen').TrailerTyreReportDetailScreen,
    ),
  },
};
