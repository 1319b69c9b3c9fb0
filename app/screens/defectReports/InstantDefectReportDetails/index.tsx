import type { ScreenProps, screens } from '@/navigation';
import { DriverReportDetail } from '../DriverReportDetail';

type Props = ScreenProps<typeof screens.instantDefectDetails>;

/** Defects that were reported outside of a check. */
export const InstantDefectReportDetails = ({ route }: Props) => (
  <DriverReportDetail family="instant" id={route.params?.id} />
);
