import type { Id } from '@/records/common';

import { DriverReportDetail } from '../DriverReportDetail';

type Props = { route: { params?: { id?: Id } } };

/** Defects that were reported outside of a check. */
export const InstantDefectReportDetails = ({ route }: Props) => (
  <DriverReportDetail family="instant" id={route.params?.id} />
);
