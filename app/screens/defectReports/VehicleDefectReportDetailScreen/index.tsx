import type { Id } from '@/records/common';

import { DriverReportDetail } from '../DriverReportDetail';

type Props = { route: { params?: { id?: Id } } };

/** A walk-around check that was submitted. */
export const VehicleDefectReportDetailScreen = ({ route }: Props) => (
  <DriverReportDetail family="check" id={route.params?.id} />
);
