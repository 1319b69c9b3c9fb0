import { SignatoryReportList } from '../SignatoryReportList';

/** Checks whose defects were put right and approved. */
export const ClosedDefectedScreen = () => <SignatoryReportList name="closed" />;
