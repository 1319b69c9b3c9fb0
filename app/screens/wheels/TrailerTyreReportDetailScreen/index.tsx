import { TyreReportDetail, type TyreReportRoute } from '../TyreReportDetail';

/** One tyre check of a trailer. */
export const TrailerTyreReportDetailScreen = ({ route }: { route: TyreReportRoute }) => (
  <TyreReportDetail kind="trailer" id={route.params?.id} />
);
