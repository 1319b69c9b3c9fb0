import { ReportReview, type ReviewRoute } from '../ReportReview';

/** A check under review. */
export const SignatoryReportDetail = ({ route }: { route: ReviewRoute }) => (
  <ReportReview family="check" route={route} />
);
