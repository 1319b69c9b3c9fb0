import { TyreReportDetail, type TyreReportRoute } from '../TyreReportDetail';

/** One tyre check of a vehicle. */
export const VehicleTyreReportDetailScreen = ({ route }: { route: TyreReportRoute }) => (
  <TyreReportDetail kind="vehicle" id={route.params?.id} />
);
