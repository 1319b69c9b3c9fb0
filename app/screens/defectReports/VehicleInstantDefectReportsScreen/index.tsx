import { DriverReportList } from '../DriverReportList';

/** The defects that were reported outside of a check. */
export const VehicleInstantDefectReportsScreen = () => <DriverReportList name="instant" />;
