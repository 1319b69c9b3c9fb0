import type { ScreenProps, screens } from '@/navigation';
import { ReportReview } from '../ReportReview';

/** Defects reported outside of a check, under review. */
export const InstantSignatoryReportDetail = ({
  route,
}: ScreenProps<typeof screens.instantSignatoryReportDetails>) => (
  <ReportReview family="instant" route={route} />
);
