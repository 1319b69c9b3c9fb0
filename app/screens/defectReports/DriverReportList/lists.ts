import type { ComponentProps } from 'react';

import type { ReportListFrame } from '@/components/lists/ReportListFrame';
import { screens, type RecordRoute } from '@/navigation';
import { driverService } from '@/services/driverService';
import type { Id } from '@/records/common';
import type { DriverReportRow } from '@/records/reports';
import { formatDateToCustomFormatDMY } from '@/utils/dates';

type FrameProps = ComponentProps<typeof ReportListFrame<DriverReportRow>>;

export type DriverList = Pick<FrameProps, 'title' | 'load' | 'pickers' | 'clearsFrom'> & {
  /** Title of the row, and name of the downloaded file. */
  nameOf: (report: DriverReportRow) => string | undefined;
  /** Stands before the driver's name. */
  driverLabel: string;
  lastLine: (report: DriverReportRow) => [left: string | undefined, right?: string];
  detailRoute: RecordRoute;
  /** Loads the whole report as an HTML page. */
  download: (id: Id) => Promise<{ html?: string }>;
};

export const driverLists = {
  checks: {
    title: 'Driver Defect Reports',
    load: driverService.getDriversDefectReportsV3,
    pickers: ['vehicle', 'checkType', 'reportType'],
    clearsFrom: 'dates',
    nameOf: report => report.title,
    driverLabel: '',
    lastLine: ({ form_name, created_at }) => [form_name, formatDateToCustomFormatDMY(created_at)],
    detailRoute: screens.main.vehicleDefectReportDetail,
    download: driverService.downloadDefectReportUsingHtml,
  },
  instant: {
    title: 'Instant Defect Reports',
    load: driverService.getDriverInstantsDefectReports,
    pickers: ['vehicle'],
    nameOf: report => report.pdf_name,
    driverLabel: 'Driver Name: ',
    lastLine: ({ created_at }) => ['Instant Defect', created_at],
    detailRoute: screens.instantDefectDetails,
    download: driverService.downloadInstantDefectReportUsingHtml,
  },
} satisfies Record<string, DriverList>;
