import { SignatoryReportList } from '../SignatoryReportList';

/** Checks with defects that wait for the manager. */
export const OpenDefectedScreen = () => <SignatoryReportList name="open" />;
