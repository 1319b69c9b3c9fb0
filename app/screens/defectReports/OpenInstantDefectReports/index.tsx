import { SignatoryReportList } from '../SignatoryReportList';

/** Defects reported outside of a check that wait for the manager. */
export const OpenInstantDefectReports = () => <SignatoryReportList name="openInstant" />;
