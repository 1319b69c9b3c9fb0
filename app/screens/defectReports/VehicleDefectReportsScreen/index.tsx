import { DriverReportList } from '../DriverReportList';

/** The walk-around checks that were submitted. */
export const VehicleDefectReportsScreen = () => <DriverReportList name="checks" />;
