import { useCallback } from 'react';

import { EyeIcon } from '@/components/icons';
import { ReportListFrame } from '@/components/lists/ReportListFrame';
import { ReportRow } from '@/components/lists/ReportListFrame/ReportRow';
import { SkeletonListCard } from '@/components/lists/SkeletonListCard';
import { UserRole } from '@/constants/userRoles';
import { navigate } from '@/navigation';
import { useAppSelector } from '@/store/hooks';
import type { SignatoryReportRow } from '@/records/reports';
import { activeRole } from '@/store/selectors';

import { signatoryLists, type SignatoryList } from './lists';

/** Drivers' reports, for their manager to review. */
export function SignatoryReportList({ name }: { name: keyof typeof signatoryLists }) {
  const { pickers, hidesDrivers, detailRoute, secondLine, detail, isEyeIcon, ...frame }: SignatoryList =
    signatoryLists[name];
  const isManager = useAppSelector(activeRole) === UserRole.Signatory;

  const renderRow = useCallback(
    (item: SignatoryReportRow) => (
      <ReportRow
        title={item.pdf_name}
        lines={[secondLine(item), [item.driver_name, item.created_at]]}
        icon={isEyeIcon && <EyeIcon width={6} height={6} />}
        onPress={() => navigate(detailRoute, { item, ...detail })}
      />
    ),
    [secondLine, isEyeIcon, detailRoute, detail],
  );

  return (
    <ReportListFrame
      {...frame}
      pickers={hidesDrivers && !isManager ? pickers.filter(picker => picker !== 'driver') : pickers}
      renderRow={renderRow}
      skeleton={skeleton}
    />
  );
}

const skeleton = <SkeletonListCard itemLength={10} />;
