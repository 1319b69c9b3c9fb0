import { SignatoryReportList } from '../SignatoryReportList';

/** Checks without a defect that wait for the manager. */
export const NotDefectedScreen = () => <SignatoryReportList name="notDefected" />;
