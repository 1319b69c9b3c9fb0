import { createIcon } from '@/components/icons/createIcon';
import { HeaderWithTitleLayout } from '@/components/layout/HeaderWithTitleLayout';
import { PagedList } from '@/components/lists/PagedList';
import { ReportRow } from '@/components/lists/ReportListFrame/ReportRow';
import { SkeletonListCard } from '@/components/lists/SkeletonListCard';
import { usePagedList } from '@/hooks/usePagedList';
import { navigate, screens } from '@/navigation';
import type { MotSearchHistoryItem } from '@/records/government';
import { motService } from '@/services/motService';
import { useAppSelector } from '@/store/hooks';
import { colors } from '@/theme';

const HistoryRowChevronIcon = createIcon({
  viewBox: '0 0 12 20',
  paths: ['M2 2l8 8-8 8'],
  outline: { width: 2.5, cap: 'round', join: 'round' },
  color: colors.primary,
});

function renderRow({ registration_number, created_at, mot_date, mot_data_arr }: MotSearchHistoryItem) {
  const registrationNumber = mot_data_arr?.registrationNumber || registration_number;
  const item = { ...mot_data_arr, mot_date, registrationNumber };
  return (
    <ReportRow
      title={registrationNumber}
      lines={[[mot_data_arr?.wheelplan], [created_at]]}
      icon={<HistoryRowChevronIcon width={6} height={6} />}
      onPress={() => navigate(screens.mot.motSingleReport, { item })}
    />
  );
}

/** Earlier look-ups of MOT and tax. The list of the last time shows until the answer comes, and without one. */
export function MOTSearchHistoryScreen() {
  const rows = useAppSelector(state => state.reports.motSearchHistoryList);
  const list = usePagedList<MotSearchHistoryItem>({
    load: async () => ({ rows: (await motService.getMotSearchHistoryData()).data }),
  });
  return (
    <HeaderWithTitleLayout title="MOT & TAX History">
      <PagedList
        list={{ ...list, rows }}
        renderRow={renderRow}
        skeleton={<SkeletonListCard itemLength={10} />}
      />
    </HeaderWithTitleLayout>
  );
}
