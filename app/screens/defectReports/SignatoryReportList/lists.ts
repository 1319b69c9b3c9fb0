import type { ComponentProps } from 'react';

import type { PickerName, ReportListFrame } from '@/components/lists/ReportListFrame';
import { screens } from '@/navigation';
import { reportServices } from '@/services/reportServices';
import type { SignatoryReportRow } from '@/records/reports';

type FrameProps = ComponentProps<typeof ReportListFrame<SignatoryReportRow>>;

/** What differs between lists of checks and lists of instant reports. */
type Family = {
  pickers: PickerName[];
  detailRoute: typeof screens.signatoryReport.reportDetail | typeof screens.instantSignatoryReportDetails;
  secondLine: (report: SignatoryReportRow) => [left: string | undefined, right?: string];
};

export type SignatoryList = Family &
  Pick<
    FrameProps,
    'title' | 'load' | 'labelFormat' | 'hasLoader' | 'isSkeletonAlways' | 'isFootPressable'
  > & {
    /** Hides the driver filter from everybody but managers. */
    hidesDrivers?: boolean;
    /** How the report is shown when it is opened from this list. */
    detail: { isViewDefects: boolean; isSignedInfo: boolean; isHideManagerSign?: boolean };
    isEyeIcon?: boolean;
  };

const check: Family = {
  pickers: ['driver', 'vehicle', 'checkType'],
  detailRoute: screens.signatoryReport.reportDetail,
  secondLine: ({ form_name, timer }) => [form_name, timer && `Time Taken: ${timer}`],
};

const instant: Family = {
  pickers: ['driver', 'vehicle'],
  detailRoute: screens.instantSignatoryReportDetails,
  secondLine: () => ['Instant Defects Report'],
};

const open = { isViewDefects: true, isSignedInfo: true, isHideManagerSign: true };
const closed = { isViewDefects: false, isSignedInfo: true };

export const signatoryLists = {
  notDefected: {
    ...check,
    title: 'Not Defected',
    load: reportServices.getSignatoryNotDefectedReportsV3,
    detail: { ...open, isViewDefects: false },
    hidesDrivers: true,
    labelFormat: 'dd/MM/yyyy',
    isFootPressable: true,
  },
  open: {
    ...check,
    title: 'Open Defects',
    load: reportServices.getSignatoryDefectedOpenReportsV3,
    detail: open,
    hasLoader: false,
    isSkeletonAlways: true,
  },
  closed: {
    ...check,
    title: 'Closed Defects',
    load: reportServices.getSignatoryDefectedClosedReportsV3,
    detail: closed,
    isFootPressable: true,
  },
  openInstant: {
    ...instant,
    title: 'Open Instant Defects',
    load: reportServices.getInstantSignatoryOpenReportsListing,
    detail: open,
    isEyeIcon: true,
    isSkeletonAlways: true,
  },
  closedInstant: {
    ...instant,
    title: 'Closed Instant Defects',
    load: reportServices.getInstantSignatoryClosedReportsListing,
    detail: closed,
    isFootPressable: true,
  },
} satisfies Record<string, SignatoryList>;
