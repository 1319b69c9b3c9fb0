import type { ScreenProps, screens } from '@/navigation';
import { DriverReportDetail } from '../DriverReportDetail';

type Props = ScreenProps<typeof screens.main.vehicleDefectReportDetail>;

/** A walk-around check that was submitted. */
export const VehicleDefectReportDetailScreen = ({ route }: Props) => (
  <DriverReportDetail family="check" id={route.params?.id} />
);
