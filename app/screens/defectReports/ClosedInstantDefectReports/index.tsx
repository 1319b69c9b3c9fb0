import { SignatoryReportList } from '../SignatoryReportList';

/** Defects reported outside of a check, put right and approved. */
export const ClosedInstantDefectReports = () => <SignatoryReportList name="closedInstant" />;
