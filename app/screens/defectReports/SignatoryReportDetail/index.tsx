import type { ScreenProps, screens } from '@/navigation';
import { ReportReview } from '../ReportReview';

/** A check under review. */
export const SignatoryReportDetail = ({
  route,
}: ScreenProps<typeof screens.signatoryReport.reportDetail>) => <ReportReview family="check" route={route} />;
