import { useCallback } from 'react';

import { ReportListFrame } from '@/components/lists/ReportListFrame';
import { ReportRow } from '@/components/lists/ReportListFrame/ReportRow';
import { navigate } from '@/navigation';
import type { DriverReportRow } from '@/records/reports';

import { DownloadButton } from './DownloadButton';
import { driverLists, type DriverList } from './lists';

/** Submitted reports, which drivers can read and download. */
export function DriverReportList({ name }: { name: keyof typeof driverLists }) {
  const { nameOf, driverLabel, lastLine, detailRoute, download, ...frame }: DriverList = driverLists[name];

  const renderRow = useCallback(
    (report: DriverReportRow) => {
      const { id, user } = report;
      return (
        <ReportRow
          title={nameOf(report)}
          lines={[[user?.full_name && driverLabel + user.full_name], lastLine(report)]}
          onPress={id ? () => navigate(detailRoute, { id }) : undefined}
          action={<DownloadButton name={nameOf(report) || 'Defect Report'} load={() => download(id)} />}
        />
      );
    },
    [nameOf, driverLabel, lastLine, detailRoute, download],
  );

  return <ReportListFrame {...frame} hasTagsInRefresh renderRow={renderRow} />;
}
