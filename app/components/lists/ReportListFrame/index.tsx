import { format } from 'date-fns';
import { useState, type ComponentProps } from 'react';

import { HeaderWithTitleLayout } from '@/components/layout/HeaderWithTitleLayout';
import { PagedList } from '@/components/lists/PagedList';
import type { DayRange } from '@/components/inputs/RangeCalendar/range';
import { useAfterAbsence } from '@/hooks/useAfterAbsence';
import { asPage, usePagedList } from '@/hooks/usePagedList';
import type { ReportFilters } from '@/records/reportFilters';
import type { Id } from '@/records/common';

import { FilterCard } from './FilterCard';
import { FilterTags } from './FilterTags';
import type { ReportFilterSet } from './reportFilterSet';
import { useFilterPickers, type PickerName } from './useFilterPickers';

export type { PickerName };

type Answer<Row> = { data?: Row[] | null; current_page?: number; last_page?: number };

type Props<Row> = Omit<ComponentProps<typeof PagedList<Row>>, 'list' | 'onRefresh'> & {
  title: string;
  /** Gives one page of the reports that fit the filters. */
  load: (page: number, filters: ReportFilters) => Promise<Answer<Row> | undefined>;
  /** What the reports can be filtered by, besides their dates. */
  pickers?: readonly PickerName[];
  /** How the back end expects dates, such as "d-MM-yyyy". */
  dateFormat?: string;
  /** How the range of days is written; by default as the device writes days. */
  labelFormat?: string;
  /**
   * When "Clear" appears beside "Filters": once anything is picked (`choice`), a filter is set or dates are applied
   * (`filter`), or only with dates (`dates`).
   */
  clearsFrom?: 'choice' | 'filter' | 'dates';
  /** "Filters" and "Clear" stay while a pull loads the list again. */
  hasTagsInRefresh?: boolean;
  /** Shows a spinner over the list while the first page loads. */
  hasLoader?: boolean;
  onFailure?: (failure: unknown) => void;
};

/** The screen of every list of reports, with filters and pages. */
export function ReportListFrame<Row extends { id?: Id }>({
  title,
  load,
  pickers = [],
  dateFormat = 'dd/MM/yyyy',
  labelFormat,
  clearsFrom = 'choice',
  hasTagsInRefresh = false,
  hasLoader = true,
  onFailure,
  ...list
}: Props<Row>) {
  const [filters, setFilters] = useState<ReportFilterSet>({});
  const [range, setRange] = useState<DayRange>({});
  const [isCardOpen, setIsCardOpen] = useState(false);
  const reports = usePagedList<Row>({ load: async page => asPage(await load(page, filters)), onFailure });
  // In the morning, the night's defects are there.
  useAfterAbsence(reports.renew);
  const filterPickers = useFilterPickers(pickers, filters, choice => setFilters({ ...filters, ...choice }));

  const isFiltered = Object.values(filters).some(Boolean);
  const hasChoice = isFiltered || Boolean(range.start);
  const isClearable = { choice: hasChoice, filter: isFiltered, dates: Boolean(filters.start_date) }[
    clearsFrom
  ];
  const hasTags = !reports.isLoading && (hasTagsInRefresh || !reports.isRefreshing);

  function reloadWith(next: ReportFilterSet) {
    setFilters(next);
    setIsCardOpen(false);
    reports.startOver();
  }

  function handleApply() {
    const { start, end = start } = range;
    reloadWith({
      ...filters,
      stage: filters.name,
      start_date: start && format(start, dateFormat),
      end_date: end && format(end, dateFormat),
    });
  }

  function handleClearFilters() {
    setRange({});
    reloadWith({});
  }

  return (
    <HeaderWithTitleLayout title={title} isLoader={hasLoader && reports.isLoading}>
      <FilterTags
        isHidden={!hasTags}
        isInForce={isFiltered}
        onOpen={() => setIsCardOpen(true)}
        onClear={isClearable ? handleClearFilters : undefined}
      />
      <PagedList hasHead {...list} list={reports} />
      <FilterCard
        isVisible={isCardOpen}
        setIsVisible={setIsCardOpen}
        range={range}
        onRangeSelect={setRange}
        labelDay={labelFormat ? day => format(day, labelFormat) : undefined}
        hasChoice={hasChoice}
        onSubmit={handleApply}
        onClear={handleClearFilters}
      >
        {filterPickers}
      </FilterCard>
    </HeaderWithTitleLayout>
  );
}
