import { HeaderWithTitleWhiteBg } from '@/components/layout/HeaderWithTitleWhiteBg';
import { ListingShimmerLoading } from '@/components/lists/ListingShimmerLoading';
import { PagedList } from '@/components/lists/PagedList';
import { asPage, usePagedList } from '@/hooks/usePagedList';
import type { ScreenProps, screens } from '@/navigation';
import type { TachoScheduleStatus } from '@/records/tachoSchedule';
import { downloadSchedule } from '@/services/downloadSchedule';

import { TachoDownloadStatusItem } from './TachoDownloadStatusItem';

type Props = ScreenProps<typeof screens.tachoDownloadScheduleDetail>;

const renderStatus = (status: TachoScheduleStatus, index: number) => (
  <TachoDownloadStatusItem item={status} index={index} />
);

/** The history of a schedule. */
export function ScheduleDetailScreen({
  route: {
    params: { id, vehicleNumber },
  },
}: Props) {
  const list = usePagedList<TachoScheduleStatus>({
    load: async page => asPage((await downloadSchedule.getDownloadScheduleStatus(id, page)).data),
  });
  return (
    <HeaderWithTitleWhiteBg title={vehicleNumber}>
      <PagedList list={list} renderRow={renderStatus} skeleton={<ListingShimmerLoading />} rowGap={0} />
    </HeaderWithTitleWhiteBg>
  );
}
