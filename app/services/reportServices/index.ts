import { analyticsReports } from './analyticsReports';
import { defectReview } from './defectReview';
import { queuedReports } from './queuedReports';
import { trainingDocuments } from './trainingDocuments';
import { wheelReports } from './wheelReports';

/** Everything that drivers report, and what managers read and do about it. */
export const reportServices = {
  ...queuedReports,
  ...defectReview,
  ...wheelReports,
  ...trainingDocuments,
  ...analyticsReports,
};

export { SignatoryReportsStatus, SignatoryReportsTypes } from './defectReview';
export type { CompanyDocument, CompanyUser, TbtDocumentFilters } from './trainingDocuments';
