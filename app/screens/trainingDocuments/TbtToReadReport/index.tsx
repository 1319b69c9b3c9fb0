import { useState, type ReactElement } from 'react';

import { HeaderWithTitleLayout } from '@/components/layout/HeaderWithTitleLayout';
import { PagedList } from '@/components/lists/PagedList';
import { FilterCard } from '@/components/lists/ReportListFrame/FilterCard';
import { FilterTags } from '@/components/lists/ReportListFrame/FilterTags';
import { useOnReturn } from '@/hooks/useOnReturn';
import { asPage, usePagedList } from '@/hooks/usePagedList';
import type { TbtDocumentAssignment } from '@/records/trainingDocument';
import { reportServices, type TbtDocumentFilters } from '@/services/reportServices';
import { writeDate } from '@/utils/dates';

import { TBTListItem } from './TBTListItem';
import { useDocumentFilters } from './useDocumentFilters';

type Props = {
  title: string;
  type: NonNullable<TbtDocumentFilters['document_type']>;
  renderRow: (item: TbtDocumentAssignment) => ReactElement;
};

const labelDay = (day: Date) => writeDate(day, 'dd/MM/yyyy');
const renderToRead = (item: TbtDocumentAssignment) => <TBTListItem item={item} isSigned={false} />;
const renderSigned = (item: TbtDocumentAssignment) => <TBTListItem item={item} isSigned />;

export const TbtToReadScreen = () => (
  <TbtToReadReport title="To Read" type="to_read" renderRow={renderToRead} />
);
export const TbtArchiveScreen = () => (
  <TbtToReadReport title="To Archive" type="signed" renderRow={renderSigned} />
);

/** The list of toolbox talks that have to be read, or that are signed. */
function TbtToReadReport({ title, type, renderRow }: Props) {
  const [applied, setApplied] = useState<TbtDocumentFilters>({});
  const [isCardOpen, setIsCardOpen] = useState(false);
  const { pickers, range, setRange, hasPicked, filters, clear } = useDocumentFilters();
  const list = usePagedList<TbtDocumentAssignment>({
    load: async page =>
      asPage(await reportServices.getTBTArchivePdfListWithFilters({ ...applied, document_type: type, page })),
  });
  useOnReturn(list.renew);

  const isFiltered = Object.values(applied).some(Boolean);

  function reloadWith(next: TbtDocumentFilters) {
    setApplied(next);
    setIsCardOpen(false);
    list.startOver();
  }

  function clearAll() {
    clear();
    reloadWith({});
  }

  return (
    <HeaderWithTitleLayout title={title}>
      <FilterTags
        isHidden={list.isLoading}
        isInForce={isFiltered}
        onOpen={() => setIsCardOpen(true)}
        onClear={isFiltered || hasPicked ? clearAll : undefined}
      />
      <PagedList hasHead list={list} renderRow={renderRow} onEndReachedThreshold={0.5} />
      <FilterCard
        isVisible={isCardOpen}
        setIsVisible={setIsCardOpen}
        range={range}
        onRangeSelect={setRange}
        labelDay={labelDay}
        hasChoice={isFiltered || hasPicked || Boolean(range.start)}
        onSubmit={() => reloadWith(filters)}
        onClear={clearAll}
      >
        {pickers}
      </FilterCard>
    </HeaderWithTitleLayout>
  );
}
