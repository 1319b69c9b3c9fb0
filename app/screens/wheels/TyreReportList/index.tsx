import { useCallback } from 'react';

import { ReportListFrame } from '@/components/lists/ReportListFrame';
import { ReportRow } from '@/components/lists/ReportListFrame/ReportRow';
import { SkeletonListCard } from '@/components/lists/SkeletonListCard';
import { UserRole } from '@/constants/userRoles';
import { navigate } from '@/navigation';
import { useAppSelector } from '@/store/hooks';
import { activeRole } from '@/store/selectors';
import type { TyreReportSummary } from '@/records/tyreReport';

import { wheelReportList } from '../wheelReportList';
import { tyreLists, type TyreList } from './lists';

/** The tyre checks of vehicles or trailers. Only managers can filter by driver. */
export function TyreReportList({ kind }: { kind: keyof typeof tyreLists }) {
  const { pickers, registrationOf, detailRoute, ...frame }: TyreList = tyreLists[kind];
  const isManager = useAppSelector(activeRole) === UserRole.Signatory;

  const renderRow = useCallback(
    (report: TyreReportSummary) => (
      <ReportRow
        title={registrationOf(report)}
        lines={[[`Driver: ${report.user?.full_name ?? ''}`], [report.created_at]]}
        onPress={() => navigate(detailRoute, { id: report.id })}
      />
    ),
    [registrationOf, detailRoute],
  );

  return (
    <ReportListFrame
      {...wheelReportList}
      {...frame}
      pickers={isManager ? pickers : pickers.filter(picker => picker !== 'driver')}
      renderRow={renderRow}
      skeleton={skeleton}
      onEndReachedThreshold={0}
      isFootPressable
    />
  );
}

const skeleton = <SkeletonListCard itemLength={10} />;
