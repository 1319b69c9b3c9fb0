import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Touchable } from '@/components/buttons/Touchable';
import { IconWidget } from '@/components/icons/IconWidget';
import { PeriodMenu } from '@/components/inputs/PeriodMenu';
import { HeaderWithTitleLayout } from '@/components/layout/HeaderWithTitleLayout';
import { PagedList } from '@/components/lists/PagedList';
import { ReportRow } from '@/components/lists/ReportListFrame/ReportRow';
import { useAnswer } from '@/hooks/useAnswer';
import { asPage, usePagedList } from '@/hooks/usePagedList';
import { navigate, screens } from '@/navigation';
import type { GapAnalysisReport } from '@/records/monthlyReport';
import { reportServices } from '@/services/reportServices';
import { colors, gap, globalStyles, heightRatio } from '@/theme';
import { getMonthName } from '@/utils/dates';
import { getMonthsForYear, yearsWithRecords, type OldestPeriod } from '@/utils/periods';

type Period = { year?: number; month?: number };

/** The gap analyses of each month. */
export function GapAnalysisReportScreen() {
  const [period, setPeriod] = useState<Period>({});
  const { answer } = useAnswer(true, reportServices.getGapAvailableReportsYearsMonth);
  const list = usePagedList<GapAnalysisReport>({
    load: async page => {
      const { data } = await reportServices.getGapAnalysisReportListing(page, period.year, period.month);
      return asPage(data?.reports ?? {});
    },
  });

  function filterBy(next: Period) {
    setPeriod(next);
    list.startOver();
  }

  function refresh() {
    setPeriod({});
    list.refresh();
  }

  return (
    <HeaderWithTitleLayout title="Reports">
      <PeriodFilters
        period={period}
        onChange={filterBy}
        oldest={{ oldest_year: answer?.data?.year, oldest_month: answer?.data?.month }}
      />
      <PagedList list={list} renderRow={renderReport} onRefresh={refresh} />
    </HeaderWithTitleLayout>
  );
}

type FilterProps = { period: Period; onChange: (period: Period) => void; oldest: OldestPeriod };

function PeriodFilters({ period: { year, month }, onChange, oldest }: FilterProps) {
  const years = yearsWithRecords(oldest);
  if (!years.length) return null;
  const size = { width: year ? 43 : 90, height: 5.3 };
  return (
    <View style={styles.filters}>
      <PeriodMenu
        label="Year"
        none="All"
        placeHolder="Select Year"
        size={size}
        options={years}
        chosen={year}
        onSelect={next => onChange({ year: next })}
      />
      {year && (
        <PeriodMenu
          label="Month"
          none="All"
          placeHolder="Month"
          size={size}
          options={getMonthsForYear(year, oldest)}
          chosen={month}
          textOf={getMonthName}
          onSelect={next => onChange({ year, month: next })}
        />
      )}
    </View>
  );
}

const renderReport = (report: GapAnalysisReport) => <GapAnalysisReportItem report={report} />;

const GapAnalysisReportItem = ({ report: { id, title = '' } }: { report: GapAnalysisReport }) => (
  <ReportRow
    title={title}
    lines={[['Company Gap Analysis']]}
    action={
      <Touchable
        accessibilityLabel="View"
        onPress={() => navigate(screens.singleGapAnalysisReport, { id, title })}
        style={globalStyles.iconButton}
      >
        <IconWidget name="eye" size={7} color={colors.primary} />
      </Touchable>
    }
  />
);

const styles = StyleSheet.create({
  filters: {
    flexDirection: 'row',
    justifyContent: 'center',
    gap: gap.columns,
    paddingVertical: heightRatio(1),
  },
});
