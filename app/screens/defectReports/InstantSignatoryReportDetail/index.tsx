import { ReportReview, type ReviewRoute } from '../ReportReview';

/** Defects reported outside of a check, under review. */
export const InstantSignatoryReportDetail = ({ route }: { route: ReviewRoute }) => (
  <ReportReview family="instant" route={route} />
);
