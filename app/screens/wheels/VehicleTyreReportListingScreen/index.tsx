import { TyreReportList } from '../TyreReportList';

/** The tyre checks of vehicles. */
export const VehicleTyreReportListingScreen = () => <TyreReportList kind="vehicle" />;
